// A position counts slides: 1.5 is halfway from the second to the third. In a loop it may run past
// both ends.

/** Points a second; a faster finger throws the slide, however short its way was. */
const FLICK = 250;
/** The part of a slide that a slow finger has to drag. */
const FAR_ENOUGH = 0.3;
/** How much of the finger's way an end of the row gives. */
const GIVE = 0.25;

export type Track = {count: number; isLoop: boolean};

/** The same place, from 0 up to the count. */
export const onTrack = (position: number, {count, isLoop}: Track) => {
  'worklet';
  return isLoop ? ((position % count) + count) % count : Math.max(0, Math.min(count - 1, position));
};

/** How many slides to the right of the window a slide stands. */
export const distanceOf = (index: number, position: number, track: Track) => {
  'worklet';
  const half = track.count / 2;
  return track.isLoop ? onTrack(index - position + half, track) - half : index - position;
};

export const dragged = (position: number, track: Track) => {
  'worklet';
  const inside = track.isLoop ? position : onTrack(position, track);
  return inside + (position - inside) * GIVE;
};

/** Where a drag that set out from the slide `from` comes to rest. */
export const restingPlace = (from: number, position: number, velocity: number, track: Track) => {
  'worklet';
  const way = position - from;
  const isForward =
    Math.abs(velocity) > FLICK
      ? velocity < 0
      : position - Math.floor(position) > (way > 0 ? FAR_ENOUGH : 1 - FAR_ENOUGH);
  const place = isForward ? Math.ceil(position) : Math.floor(position);
  return track.isLoop ? place : onTrack(place, track);
};
