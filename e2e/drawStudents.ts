import type {AccountFields} from '../server/control/accountFields';
import type {StandIn} from '../server/startServer';

/** For `stored`: the remote configuration switches the draw on. */
export const drawIsOn = {'remote-config': {vazevidi__dailyDropEnabled: 'true'}};

/** A new student signs up with the member's invitation. */
export const bringFriend = ({control, world}: StandIn, id: string, fields: AccountFields = {}) => {
  const friend = control.member(fields);
  const code = world.invites.create(world.member(id), 'students');
  world.invites.accept(world.member(friend.id), code, 'students');
  return friend.id;
};

/** The draw's analytics events so far, without their common beginning. */
export const drawEvents = (server: StandIn) =>
  server.log.after().flatMap(({path}) => /^\/redevu\/Orvel_lottery_(.+)/.exec(path)?.[1] ?? []);

/** What the member has answered to the welcome bonus, request by request. */
export const bonusTags = (server: StandIn) =>
  server.log
    .after()
    .flatMap(({method, path, body}) =>
      method === 'PUT' && path.endsWith('/welcome.bonus') ? [body] : [],
    );
