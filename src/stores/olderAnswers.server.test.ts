import {type Completion, finished} from '@/core/flux';
import {signIn} from '../../test/member';
import {startStandIn, until} from '../../test/standIn';
import {context} from './context';

const standIn = startStandIn();

/** Runs `change` after the server has worked out its answer to `load` and before that arrives. */
const changeDuring = async (
  path: string,
  load: (done: Completion) => void,
  change: () => unknown,
) => {
  const {server} = standIn;
  server.rule({method: 'GET', path, holdMs: 150, times: 1});
  const last = server.log.after().at(-1)?.n;
  const loaded = finished(load);
  await until(() => server.log.after(last).length > 0);
  await new Promise(resolve => setTimeout(resolve, 30));
  await change();
  await loaded;
};

test.each([
  {
    what: 'premium just paid for',
    path: '/users/*/tags',
    load: (done: Completion) => context.user.tags.actions.fetchUserTags({reload: true}, done),
    change: (id: string) => standIn.server.control.change(id, {tags: {subscription: true}}),
    isNew: () => context.user.tags.selectors.tags.includes('subscription'),
  },
  {
    what: 'verification',
    path: '/users/*/tags/verification',
    load: (done: Completion) => context.user.tags.actions.fetchUserVerificationTag(done),
    change: (id: string) => standIn.server.control.change(id, {verification: 'resend'}),
    isNew: () => context.user.tags.selectors.verification === 'resend',
  },
  {
    what: 'the decision on the waiting list',
    path: '/users/*/tags/waitlist',
    load: (done: Completion) => context.user.tags.actions.fetchUserWaitListTag(done),
    change: (id: string) => standIn.server.control.change(id, {waitlist: 'approved'}),
    isNew: () => context.user.tags.selectors.waitList === 'approved',
  },
  {
    what: 'the welcome bonus',
    path: '/users/*/tags/welcome.bonus',
    load: (done: Completion) => context.user.tags.actions.fetchUserWelcomeBonusTag(done),
    change: () =>
      finished(done => context.user.tags.actions.applyUserWelcomeBonusTag('declined', done)),
    isNew: () => context.user.tags.selectors.welcomeBonusTag === 'declined',
  },
])('an older answer does not undo $what', async ({path, load, change, isNew}) => {
  const me = standIn.server.control.member({waitlist: 'in-progress', welcomeBonus: 'issued'});
  signIn(standIn.server, me);
  await changeDuring(path, load, () => change(me.id));
  expect(isNew()).toBe(true);
});
