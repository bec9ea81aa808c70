/** The gender of a profile. */
export const UserGender = {Male: 'mal', Female: 'fem'} as const;
export type UserGender = (typeof UserGender)[keyof typeof UserGender];
