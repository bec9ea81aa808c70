import {realtimeEvents} from '@/api/realtime/realtimeEvents';
import type {Completion} from '@/core/flux';
import {context} from '@/stores/context';
import type {StandIn} from '../server/startServer';

let stopHearing = () => {};

type Account = {id: string; token: string};

/** Signs a member in; what the server sends to them by itself reaches the stores. */
export const signIn = ({world}: StandIn, {id, token}: Account) => {
  stopHearing();
  context.identity.actions.actualize({id, token});
  stopHearing = world.streams.listen(
    id,
    ({type = '', payload}) => realtimeEvents.emit(type, payload),
    token,
  );
  return id;
};

export const signOut = () => {
  stopHearing();
  context.identity.actions.signOut();
};

/** The error that an action completes with; `times` for one that completes more than once. */
export const completed = (run: (completion: Completion) => void, times = 1) =>
  new Promise<unknown>(resolve => {
    let left = times;
    run(error => {
      left -= 1;
      if (left === 0) {
        resolve(error);
      }
    });
  });
