import {location, type Position} from '@/api/namespaces/location';

let answer: Promise<Position> | undefined;

/** Where the server sees the device. It is asked once; after a failure the next caller asks again. */
export const locate = () => {
  answer ??= location.get().then(({data}) => data);
  answer.catch(() => {
    answer = undefined;
  });
  return answer;
};
