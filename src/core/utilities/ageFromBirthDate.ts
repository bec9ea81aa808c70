const ages = new Map<string, number>();

/** Whole years until now. Lists ask for the same few dates again and again, hence the memory. */
export const ageFromBirthDate = (birthday: string | null | undefined) => {
  const known = birthday ? ages.get(birthday) : undefined;
  if (!birthday || known) {
    return known;
  }
  const born = new Date(birthday);
  if (Number.isNaN(born.getTime())) {
    return undefined;
  }
  const now = new Date();
  const anniversary = new Date(born);
  anniversary.setUTCFullYear(now.getUTCFullYear());
  const age = now.getUTCFullYear() - born.getUTCFullYear() - (anniversary > now ? 1 : 0);
  ages.set(birthday, age);
  return age;
};
