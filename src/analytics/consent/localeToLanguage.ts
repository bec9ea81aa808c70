/** "en-US" becomes "EN". */
export const localeToLanguage = (locale: string) => locale.slice(0, 2).toUpperCase();
