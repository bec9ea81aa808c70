export type IdentityState = {
  userId?: string;
  email?: string;
};

export const initialIdentityState = (): IdentityState => ({});
