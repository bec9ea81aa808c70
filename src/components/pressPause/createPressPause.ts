import {BehaviorSubject} from 'rxjs';

/** So long a finger may still mean what was there before. */
const REACTION = 300;

/**
 * A press means what was under the finger. For a moment after something else has come to rest there
 * without being scrolled there, presses do nothing: `begin` when it comes, and put its buttons in a
 * `Pausable`. What can be swiped as well takes `unlessOn`, as a `Pausable` would lose the swipe.
 */
export const createPressPause = () => {
  const isOn$ = new BehaviorSubject(false);
  let restsAt = 0;
  let frame = 0;
  let end: ReturnType<typeof setTimeout> | undefined;

  return {
    isOn$,
    /** Also for buttons: whoever is given a view hears of the touches that began on it before. */
    unlessOn:
      <Args extends unknown[]>(press: (...args: Args) => void) =>
      (...args: Args) => {
        if (!isOn$.value) {
          press(...args);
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
