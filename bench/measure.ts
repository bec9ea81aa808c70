export const median = (values: number[]) =>
  [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? Number.NaN;

/** One line of the benchmark. A figure over its goal is marked and fails the run. */
export const report = (name: string, value: number, unit: string, goal?: number) => {
  const isMissed = goal !== undefined && value > goal;
  const target = goal === undefined ? '' : ` (goal: at most ${goal})`;
  console.log(`${isMissed ? '✘' : '✔'} ${name}: ${value.toFixed(2)} ${unit}${target}`);
  if (isMissed) {
    process.exitCode = 1;
  }
};
