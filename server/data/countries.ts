/** Codes that have a name but are no country: unions, and areas set aside for tests. */
const NO_COUNTRIES = new Set(['EU', 'EZ', 'QO', 'UN', 'XA', 'XB', 'ZZ']);

const LETTERS = [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ'];

/** Country names by code, in lower case: {us: "United States"}. */
export const countryNames = (): Record<string, string> => {
  const names = new Intl.DisplayNames('en', {type: 'region', fallback: 'none'});
  const codes = LETTERS.flatMap(first => LETTERS.map(second => first + second));
  return Object.fromEntries(
    codes.flatMap(code => {
      const name = names.of(code);
      // Codes of former countries answer with the name of the one that followed.
      const isCurrent = new Intl.Locale(`und-${code}`).region === code;
      return name && isCurrent && !NO_COUNTRIES.has(code) ? [[code.toLowerCase(), name]] : [];
    }),
  );
};
