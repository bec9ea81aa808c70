import {http} from '../http';
import {QUICK_REQUEST_TIME} from '../requestTimes';

export type Position = {country: string; city: string};

/** Where the server places the device by its network address. */
export const location = {
  get: (): Promise<{data: Position}> => http.get('/location', {timeout: QUICK_REQUEST_TIME}),
};
