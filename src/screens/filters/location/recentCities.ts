import {FilterLocation} from '@/api/enumerations';

/** `city` is the server's name for it, and the value of the location filter. */
export type City = {city: string; formattedCity: string};

const REMEMBERED = 5;

export const isCity = (location: string | undefined): location is string =>
  Boolean(location) && location !== FilterLocation.Current && location !== FilterLocation.Virtual;

export const filterLastLocations = (entries: City[] = []) =>
  entries.filter(({city}) => isCity(city));

const uniqueCities = (cities: City[]) => {
  const seen = new Set<string>();
  return cities.filter(({city}) => !seen.has(city) && seen.add(city));
};

/** The chosen city comes first among the recent ones, and the oldest may go. */
export const withRecentCity = (recent: City[] | undefined, {city, formattedCity}: City) =>
  uniqueCities([{city, formattedCity}, ...filterLastLocations(recent)]).slice(0, REMEMBERED);

/** The text may stand anywhere in the name of the city, its state or its country. */
export const searchCities = (text: string, initial: City[], others: City[]) =>
  text.length < 2
    ? initial
    : uniqueCities([...initial, ...others]).filter(({formattedCity}) =>
        formattedCity.toLowerCase().includes(text.toLowerCase()),
      );
