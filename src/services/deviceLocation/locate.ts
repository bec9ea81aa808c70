import {api} from '@/api';

export type Position = {country: string; city: string};

let answer: Promise<Position> | undefined;

/** Where the server sees the device. It is asked once; after a failure the next caller asks again. */
export const locate = () => {
  answer ??= api.location.get().then(({data}) => data);
  answer.catch(() => {
    answer = undefined;
  });
  return answer;
};
