import {context} from '@/stores/context';

/** From a letter to its regional indicator symbol; two of them make a flag. */
const FLAG_OFFSET = 127_397;

export const getFlagEmoji = (countryCode: string) =>
  String.fromCodePoint(
    ...[...countryCode.toUpperCase()].map(letter => FLAG_OFFSET + letter.charCodeAt(0)),
  );

type Place = {city?: string | null; state?: string | null; country?: string | null};

/** City, state and the country's name, as far as they are known. */
export const formatLocation = ({city, state, country}: Place, withFlag = false) => {
  const countryName = country && context.constants.selectors.countriesDict[country.toLowerCase()];
  const text = [city, state, countryName].filter(Boolean).join(', ');
  return withFlag && country ? `${getFlagEmoji(country)} ${text}` : text;
};
