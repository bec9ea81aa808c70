const resets: (() => void)[] = [];

/** For state in memory that is about the member and that no store owns. */
export const resetWithMember = (reset: () => void) => {
  resets.push(reset);
};

export const resetMemberValues = () => resets.forEach(reset => reset());
