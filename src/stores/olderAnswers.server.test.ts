import {DailyDropBenefit} from '@/api';
import {type Completion, finished} from '@/core/flux';
import {initializePersistence} from '@/core/persistence';
import type {AccountFields} from '../../server/control/accountFields';
import {signIn} from '../../test/member';
import {startStandIn, until} from '../../test/standIn';
import {context} from './context';

const standIn = startStandIn();
beforeAll(() => initializePersistence());

type Action = (done: Completion) => void;

/** Runs `change` after the server has worked out its answer to `load` and before that arrives. */
const changeDuring = async (load: Action, change: () => unknown) => {
  const {server} = standIn;
  server.rule({method: 'GET', path: '**', holdMs: 150, times: 1});
  const last = server.log.after().at(-1)?.n;
  const loaded = finished(load);
  await until(() => server.log.after(last).length > 0);
  await new Promise(resolve => setTimeout(resolve, 30));
  await change();
  await loaded;
};

const byStaff = (fields: AccountFields) => (id: string) =>
  standIn.server.control.change(id, fields);
const photos = () => context.user.media.selectors.media?.map(({basename}) => basename) ?? [];

type Case = {
  what: string;
  load: Action;
  change: (id: string) => unknown;
  shown: () => unknown;
  is: unknown;
};

const cases: Case[] = [
  {
    what: 'premium just paid for',
    load: done => context.user.tags.actions.fetchUserTags({reload: true}, done),
    change: byStaff({tags: {subscription: true}}),
    shown: () => context.user.tags.selectors.tags.includes('subscription'),
    is: true,
  },
  {
    what: 'a decision on the selfie',
    load: done => context.user.tags.actions.fetchUserVerificationTag(done),
    change: byStaff({verification: 'resend'}),
    shown: () => context.user.tags.selectors.verification,
    is: 'resend',
  },
  {
    what: 'a decision on the waiting list',
    load: done => context.user.tags.actions.fetchUserWaitListTag(done),
    change: byStaff({waitlist: 'approved'}),
    shown: () => context.user.tags.selectors.waitList,
    is: 'approved',
  },
  {
    what: 'a refused welcome bonus',
    load: done => context.user.tags.actions.fetchUserWelcomeBonusTag(done),
    change: () =>
      finished(done => context.user.tags.actions.applyUserWelcomeBonusTag('declined', done)),
    shown: () => context.user.tags.selectors.welcomeBonusTag,
    is: 'declined',
  },
  {
    what: 'new interests',
    load: done => context.user.interests.actions.get(done),
    change: () =>
      finished(done => context.user.interests.actions.update({interests: ['yoga-fan']}, done)),
    shown: () => context.user.interests.store.getState().interests,
    is: ['yoga-fan'],
  },
  {
    what: 'a new preference',
    load: done => context.user.preferences.actions.get(done),
    change: () =>
      finished(done => context.user.preferences.actions.patch({'looking-for': ['woman']}, done)),
    shown: () => context.user.preferences.selectors.preferences['looking-for'],
    is: ['woman'],
  },
  {
    what: 'a new name',
    load: done => context.user.profile.actions.get(done),
    change: () => finished(done => context.user.profile.actions.patch({name: 'Eve'}, done)),
    shown: () => context.user.profile.selectors.name,
    is: 'Eve',
  },
  {
    what: 'a deleted photo',
    load: done => context.user.media.actions.get(done),
    change: () =>
      finished(done => context.user.media.actions.putPhotos(photos().slice(0, 1), done)),
    shown: () => photos().length,
    is: 1,
  },
  {
    what: 'Voziz just bought',
    load: done => context.shop.actions.fetchVozizBalance(done),
    change: byStaff({balance: 500}),
    shown: () => context.shop.selectors.vozizBalance,
    is: 500,
  },
  {
    what: 'boosts just bought',
    load: done => context.boostProfile.actions.fetchBoostProfileBalance(done),
    change: byStaff({boosts: 3}),
    shown: () => context.boostProfile.selectors.balance,
    is: 3,
  },
  {
    what: 'a claimed prize',
    load: done => context.benefits.actions.refreshDailyDropHistory(done),
    change: () => finished(done => context.benefits.actions.receiveDailyDropBenefit(done)),
    shown: () => context.benefits.selectors.dailyDropHistory.received,
    is: true,
  },
  {
    what: 'a withdrawn invitation',
    load: done => context.benefits.actions.getPartnerInviteCodes(done),
    change: () => {
      const [{code} = {code: ''}] = context.benefits.selectors.partnerInviteCodes;
      return finished(done => context.benefits.actions.deletePartnerInviteCode({code}, done));
    },
    shown: () => context.benefits.selectors.partnerInviteCodes,
    is: [],
  },
  {
    what: 'saved filters',
    load: done => context.filters.actions.fetchFilters(done),
    change: () =>
      finished(done => context.filters.actions.saveFilters({age: {min: 30, max: 40}}, done)),
    shown: () => context.filters.selectors.filters.age,
    is: {min: 30, max: 40},
  },
];

test.each(cases)('an older answer does not undo $what', async ({load, change, shown, is}) => {
  const {control} = standIn.server;
  const {id, token} = control.member({photos: 2, welcomeBonus: 'issued', waitlist: 'in-progress'});
  signIn(standIn.server, {id, token});
  control.change(id, {draw: {benefit: DailyDropBenefit.Voziz}});
  await finished(done => context.benefits.actions.getPartnerInviteCode(done));
  await finished(load);
  await changeDuring(load, () => change(id));
  expect(shown()).toEqual(is);
});
