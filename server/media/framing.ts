import type {DrawnPhoto} from './motifs';
import {randomFrom} from './random';
import {HEIGHT, WIDTH} from './shapes';

/** Where the middle of the face is, how many units of the scene one of the figure takes, and its lean in degrees. */
export type Pose = {x: number; y: number; scale: number; tilt?: number};
export type Frame = {left: number; top: number; width: number; height: number};
/** Where the face is and how tall the head, in parts of the picture's width and height. */
export type Face = {x: number; y: number; height: number};

/** Middle of the face in the figure's own units, and the height of the head. */
export const FACE = {x: 140, y: 116, height: 150};

/** The part of the drawing that has a photo's proportions, with the face as near its middle as may be. */
const frameAround = ({x, y}: Pose, aspectRatio: number): Frame => {
  const width = Math.round(Math.min(WIDTH, HEIGHT * aspectRatio));
  const height = Math.round(Math.min(HEIGHT, WIDTH / aspectRatio));
  const within = (start: number, room: number) => Math.round(Math.min(room, Math.max(0, start)));
  return {
    left: within(x - width / 2, WIDTH - width),
    top: within(y - height * 0.45, HEIGHT - height),
    width,
    height,
  };
};

/** Snapshots are cropped around their middle, and not much closer than they were taken. */
const SUBJECT: Pose = {x: WIDTH / 2, y: 740, scale: 3.6};

/** Known without drawing, so that a kept picture can be cropped. */
export const framingOf = ({memberId, index, motif}: DrawnPhoto) => {
  const random = randomFrom(`pose ${memberId} ${index}`);
  const pose = motif.isPortrait
    ? {
        x: WIDTH / 2 + random.between(-30, 30),
        y: random.between(650, 690),
        scale: random.between(2.9, 3.25),
        tilt: random.between(-5, 5),
      }
    : SUBJECT;
  const frame = frameAround(pose, motif.aspectRatio);
  const face: Face = {
    x: (pose.x - frame.left) / frame.width,
    y: (pose.y - frame.top) / frame.height,
    height: (FACE.height * pose.scale) / frame.height,
  };
  return {pose, frame, face};
};
