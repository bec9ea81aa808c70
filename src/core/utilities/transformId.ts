const TEN_DIGITS = 10_000_000_000n;

/**
 * The other form in which the server may name a member: the digits above the tenth move to the end.
 * Ids may be longer than a number holds exactly.
 */
export const transformId = <Id extends string | number | null | undefined>(id: Id): Id | string => {
  if (!/^\d+$/.test(String(id ?? ''))) {
    return id;
  }
  const value = BigInt(id as string | number);
  return String((value % TEN_DIGITS) * 100n + value / TEN_DIGITS);
};
