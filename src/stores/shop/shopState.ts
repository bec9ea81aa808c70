export type ShopState = {vozizBalance: number};

export const initialShopState = (): ShopState => ({vozizBalance: 0});

/** A load that failed brings nothing and keeps the balance. */
export const withBalance = (
  state: ShopState,
  answer: {balance?: number} | undefined,
): Partial<ShopState> => (answer ? {vozizBalance: answer.balance} : state);
