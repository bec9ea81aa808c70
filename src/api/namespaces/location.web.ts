import {within} from '@/core/within';
import {ownOrigin} from '@/platform/ownOrigin';
import {connection} from '../ApiConnection';
import {QUICK_REQUEST_TIME} from '../requestTimes';
import type {Position} from './location';

/** At a first visit the page asks its own server while the script is loading; see index.html. */
const page = globalThis as {earlyPosition?: Promise<Position>};

const ask = async (): Promise<Position> => {
  const answer = await fetch(`${connection.server}/location`, {
    headers: connection.authHeaders,
    signal: AbortSignal.timeout(QUICK_REQUEST_TIME),
  });
  if (!answer.ok) {
    throw new Error(`Request failed with status code ${answer.status}`);
  }
  return answer.json();
};

/** The first picture waits for this request, so it does without `http` and the library in that. */
export const location = {
  async get() {
    const early = connection.server === ownOrigin ? page.earlyPosition : undefined;
    page.earlyPosition = undefined;
    return {data: await (early ? within(QUICK_REQUEST_TIME, early) : ask())};
  },
};
