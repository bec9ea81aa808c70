import {formatLocation} from '@/api/adapters';

type Place = {city: string; state: string; country: string};

/** A city of the location filter. */
export type FeedLocation = Place & {
  /** With the country's flag. */
  formattedCity: string;
};

export const locationsAdapter = (places: Place[]): FeedLocation[] =>
  places
    .filter(({city}) => city)
    .map(place => ({...place, formattedCity: formatLocation(place, true)}));
