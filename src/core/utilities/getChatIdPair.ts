/** The two members of a chat, the numerically lower id first. Ids may be longer than a number holds. */
export const getChatIdPair = (a: string, b: string) =>
  BigInt(a) <= BigInt(b) ? {lower: a, higher: b} : {lower: b, higher: a};
