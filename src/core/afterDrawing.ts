/** Two frames. */
const TIME_TO_DRAW = 32;

/** Runs `task` when what was just rendered stands on the screen; gives a function that calls it off. */
export const afterDrawing = (task: () => void) => {
  const timer = setTimeout(task, TIME_TO_DRAW);
  return () => clearTimeout(timer);
};
