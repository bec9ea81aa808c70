const DOUBLE_TAP = 300;

/**
 * For buttons that take each other's place when one is pressed: of the presses that go through one
 * guard, the second of a double tap is dropped, whichever button it lands on.
 */
export const createTapGuard = () => {
  let lastPress = -Infinity;
  return (press: () => void) => () => {
    if (performance.now() - lastPress >= DOUBLE_TAP) {
      lastPress = performance.now();
      press();
    }
  };
};
