/** What safe mode holds back. */
export const stopPhrases = (): string[] => [];
