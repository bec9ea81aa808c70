import {BehaviorSubject} from 'rxjs';

/** So long a finger may still mean what was there before. */
const REACTION = 300;

/**
 * A press means what was under the finger. For a moment after something else has come to rest there
 * without being scrolled there, presses do nothing: `begin` when it comes, and draw it in a
 * `Pausable`.
 */
export const createPressPause = () => {
  const isOn$ = new BehaviorSubject(false);
  let restsAt = 0;
  let frame = 0;
  let end: ReturnType<typeof setTimeout> | undefined;

  return {
    isOn$,
    /** A touch that began before the change is heard by whoever has been given the view since. */
    unlessOn: (press: () => void) => () => {
      if (!isOn$.value) {
        press();
      }
    },
    /** `motion` is how long the change still moves, in milliseconds. */
    begin: (motion = 0) => {
      restsAt = Math.max(restsAt, performance.now() + motion);
      isOn$.next(true);
      cancelAnimationFrame(frame);
      clearTimeout(end);
      // Counted from the next frame, as a slow phone hears the second tap only after drawing.
      frame = requestAnimationFrame(() => {
        const moving = Math.max(0, restsAt - performance.now());
        end = setTimeout(() => isOn$.next(false), moving + REACTION);
      });
    },
  };
};

export type PressPause = ReturnType<typeof createPressPause>;

/** Of the feed's cards, and of the rows of likes and visitors. */
export const listPause = createPressPause();
