export type ShopState = {
  vozizBalance: number;
  /** Until the server has told the balance, its 0 means nothing. */
  isBalanceKnown: boolean;
};

export const initialShopState = (): ShopState => ({vozizBalance: 0, isBalanceKnown: false});

/** A load that failed brings nothing and keeps the balance. */
export const withBalance = (
  state: ShopState,
  answer: {balance?: number} | undefined,
): Partial<ShopState> => (answer ? {vozizBalance: answer.balance, isBalanceKnown: true} : state);
