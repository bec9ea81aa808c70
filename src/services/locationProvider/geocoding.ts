import axios from 'axios';
import {api} from '@/api';
import {staticConfig} from '@/core/config';
import {buildSettings} from '@/core/config/buildSettings';
import {timeInterval} from '@/core/timeInterval';

export type GeocodeResult = {
  geometry: {location: {lat: number; lng: number}};
  address_components?: {long_name: string; short_name: string; types?: unknown}[];
};

type Answer = {results?: GeocodeResult[]; error_message?: string};

const REQUEST_TIME = 30 * timeInterval.second;

/** A build without a key asks its own server, which is where the stand-in answers. */
const hostFor = (key: string) =>
  buildSettings.geocodingHost || (key ? 'https://maps.googleapis.com' : api.server);

/** The places at a point. Its errors hold a message only, and never the key. */
export const geocodeCoordinates = async (
  latitude: number,
  longitude: number,
  resultTypes: string,
  key = staticConfig.config.google.apiKey,
) => {
  try {
    const {status, data} = await axios.get<string>(`${hostFor(key)}/maps/api/geocode/json`, {
      params: {
        language: 'en',
        key,
        latlng: `${latitude},${longitude}`,
        result_type: resultTypes || undefined,
      },
      responseType: 'text',
      validateStatus: null,
      timeout: REQUEST_TIME,
    });
    const answer: Answer = status === 200 ? JSON.parse(data) : {error_message: data};
    if (answer.error_message !== undefined) {
      throw new Error(answer.error_message);
    }
    return answer.results ?? [];
  } catch (error) {
    // An error page may quote the address that was asked for.
    const {message} = error as Error;
    throw new Error(key ? message.replaceAll(key, '…') : message);
  }
};

/** Of several components of one type the last counts. */
export const formatGeocodeLocation = ({address_components: components = []}: GeocodeResult) => {
  const ofType = (type: string) =>
    components.findLast(({types}) => Array.isArray(types) && types.includes(type));
  const city = ofType('locality')?.long_name;
  const country = ofType('country')?.short_name;
  return {...(city && {city}), ...(country && {country})};
};
