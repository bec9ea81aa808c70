/** How many decimal digits an integer has; the sign does not count. */
export const countDigits = (value: number) =>
  value === 0 ? 1 : Math.floor(Math.log10(Math.abs(value))) + 1;
