/*
 * Draws a person before a background as a function of time alone, so any moment can be drawn
 * without the ones before it. `loadFriend` first loads the three pictures of one side and then
 * gives the drawing function, which the caller runs for each frame.
 */
import type {CameraDevice} from './types';

type Picture = {uri: string};
type Pictures = {open: Picture; closed: Picture; scene: Picture};

/**
 * Functions, so that only the pictures of the side that is asked for are required.
 */
const PICTURES: Record<CameraDevice['position'], () => Pictures> = {
  front: () => ({
    open: require('./pictures/front-open.webp'),
    closed: require('./pictures/front-closed.webp'),
    scene: require('./pictures/front-scene.webp'),
  }),
  back: () => ({
    open: require('./pictures/back-open.webp'),
    closed: require('./pictures/back-closed.webp'),
    scene: require('./pictures/back-scene.webp'),
  }),
};

const loadPicture = async ({uri}: Picture) => {
  const picture = new Image();
  picture.src = uri;
  // Waits until the picture can be drawn at once; one that cannot be decoded makes `loadFriend`
  // fail.
  await picture.decode();
  return picture;
};

/** A laugh every few seconds, half a second long. */
const isLaughing = (seconds: number) => seconds % 4 > 3.5;

/** Draws how somebody sits before the camera at that time, in the hand of somebody who breathes. */
export const loadFriend = async (position: CameraDevice['position']) => {
  const {open, closed, scene} = PICTURES[position]();
  const [awake, laughing, background] = await Promise.all([open, closed, scene].map(loadPicture));

  return (canvas: HTMLCanvasElement, seconds: number) => {
    const context = canvas.getContext('2d');
    const person = isLaughing(seconds) ? laughing : awake;
    if (!context || !background || !person) {
      return;
    }
    const {width, height} = canvas;
    const sway = Math.sin(seconds * 0.9);
    const breath = Math.sin(seconds * 1.7);
    // Scales about the middle and shifts by shares of the canvas. At 1.1 the background overhangs
    // each side by 5%, so a sway of 1.5% never bares an edge.
    const put = (picture: HTMLImageElement, scale: number, x: number, y: number) =>
      context.drawImage(
        picture,
        (width * (1 - scale)) / 2 + x * width,
        (height * (1 - scale)) / 2 + y * height,
        width * scale,
        height * scale,
      );
    put(background, 1.1, -0.015 * sway, 0.01 * breath);
    context.save();
    // Moves the origin to the middle of the lower edge, so that the person leans from there.
    context.translate(width / 2, height);
    context.rotate(0.02 * sway);
    context.translate(-width / 2, -height);
    // Large enough that its lower edge never shows.
    put(person, 1.04, 0.012 * sway, 0.01 + 0.004 * breath);
    context.restore();
  };
};
