import {connection} from '../ApiConnection';
import {QUICK_REQUEST_TIME} from '../requestTimes';

export type Position = {country: string; city: string};

/**
 * Where the server places the device by its network address. The first picture waits for this
 * request, so it does without `http`, whose library would have to be loaded first.
 */
export const location = {
  async get(): Promise<{data: Position}> {
    const request = new AbortController();
    const timer = setTimeout(() => request.abort(), QUICK_REQUEST_TIME);
    try {
      const answer = await fetch(`${connection.server}/location`, {
        headers: connection.authHeaders,
        signal: request.signal,
      });
      if (!answer.ok) {
        throw new Error(`Request failed with status code ${answer.status}`);
      }
      return {data: await answer.json()};
    } finally {
      clearTimeout(timer);
    }
  },
};
