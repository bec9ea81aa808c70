import {canScrollInside} from './canScrollInside';

type Listeners = {
  /** The member begins to scroll, also against an end where nothing moves. */
  onBegin: () => void;
  onEnd: () => void;
  /** A scroll that began at the top pulls the content down, or does so no more. */
  onPull: (isFarEnough: boolean) => void;
  /** A pull that went far enough is let go. */
  onRelease: () => void;
};

/** A scroll is over when neither hand nor content has moved for so long. */
const REST = 150;
const FINGER_PULL = 80;
/** Three notches: the one that is left over from scrolling to the top is no pull. */
const WHEEL_PULL = 300;

/** What each key adds to a pull. */
const KEYS = new Map([
  ['ArrowUp', 1],
  ['PageUp', 1],
  ['Home', 0],
  ['ArrowDown', 0],
  ['PageDown', 0],
  ['End', 0],
  [' ', 0],
]);

/** Tells of wheel, touch and keyboard what a phone tells of a finger. Returns how to stop. */
export const followScrolls = (list: HTMLElement, listeners: Listeners) => {
  let scroll: {canPull: boolean; pull: number} | undefined;
  let finger: Touch | undefined;
  let resting: ReturnType<typeof setTimeout>;

  const release = () => {
    if (scroll?.canPull && scroll.pull >= 1) {
      scroll.canPull = false;
      listeners.onPull(false);
      listeners.onRelease();
    }
  };
  const end = () => {
    if (scroll && !finger) {
      release();
      scroll = undefined;
      listeners.onEnd();
    }
  };
  const awaitRest = () => {
    clearTimeout(resting);
    resting = setTimeout(end, REST);
  };
  const move = (event: Event, pullAfter: (pull: number) => number) => {
    if (!scroll) {
      scroll = {canPull: !canScrollInside(list, event.target, -1), pull: 0};
      listeners.onBegin();
    }
    scroll.canPull &&= list.scrollTop === 0;
    scroll.pull = pullAfter(scroll.pull);
    listeners.onPull(scroll.canPull && scroll.pull >= 1);
    awaitRest();
  };
  const lift = () => {
    finger = undefined;
    release();
    awaitRest();
  };

  const following = new AbortController();
  const on = <Type extends keyof HTMLElementEventMap>(
    type: Type,
    listener: (event: HTMLElementEventMap[Type]) => void,
  ) => list.addEventListener(type, listener, {passive: true, signal: following.signal});

  on('scroll', awaitRest);
  on('wheel', event => move(event, pull => pull - event.deltaY / WHEEL_PULL));
  on('keydown', event => {
    const step = KEYS.get(event.key);
    if (step !== undefined && !(event.target as Element).matches('input, textarea')) {
      move(event, pull => (event.repeat ? 0 : pull + step));
    }
  });
  on('touchstart', ({touches}) => {
    end();
    finger = touches[0];
  });
  on('touchmove', event => {
    const now = event.touches[0];
    const down = now && finger ? now.clientY - finger.clientY : 0;
    const sideways = now && finger ? now.clientX - finger.clientX : 0;
    if (Math.abs(down) > Math.abs(sideways)) {
      move(event, () => down / FINGER_PULL);
    }
  });
  on('touchend', lift);
  on('touchcancel', lift);

  return () => {
    following.abort();
    clearTimeout(resting);
  };
};
