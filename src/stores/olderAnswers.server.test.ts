import {DailyDropBenefit, OrvelChatMessageRatingAction} from '@/api';
import {MessageType} from '@/api/adapters';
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
  await until(() => server.log.after(last).some(({method}) => method === 'GET'));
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
    load: done => context.benefits.actions.fetchDailyDropHistory(done),
    change: () => finished(done => context.benefits.actions.receiveDailyDropBenefit(done)),
    shown: () => context.benefits.selectors.dailyDropHistory.received,
    is: true,
  },
  {
    what: 'a part in the draw just won by a like',
    load: done => context.benefits.actions.fetchDailyDropStatus(done),
    change: async () => {
      await finished(done => context.myLikes.actions.likeUser({userId: '262'}, done));
      await finished(done => context.benefits.actions.fetchDailyDropStatus(done));
    },
    shown: () => context.benefits.selectors.dailyDropStatus.hasLike,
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
    what: 'a like just given',
    load: done => context.myLikes.actions.fetchMyLikes(done),
    change: () => finished(done => context.myLikes.actions.likeUser({userId: '261'}, done)),
    shown: () => context.myLikes.selectors.myLikesIds,
    is: ['261'],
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

test('premium that ends while the tags are loaded for the first time has ended', async () => {
  const {control} = standIn.server;
  const {id, token} = control.member({tags: {subscription: true}});
  context.user.tags.actions.reset();
  signIn(standIn.server, {id, token});
  await changeDuring(
    done => context.user.tags.actions.fetchUserTags({}, done),
    () => control.change(id, {tags: {subscription: false}}),
  );
  expect(context.user.tags.selectors.tags).not.toContain('subscription');
  expect(context.user.tags.selectors.tags).toContain('onboarding.complete');
});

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

describe('in a chat', () => {
  const meet = () => {
    const {control} = standIn.server;
    const me = control.member();
    const other = control.member({gender: 'mal'}).id;
    control.act({member: other, does: 'write', to: me.id, text: 'Helo'});
    signIn(standIn.server, me);
    context.messages.actions.reset();
    return {me: me.id, other};
  };
  const load = (userId: string) => (done: Completion) =>
    context.messages.actions.fetchMessages({userId}, done);
  const newest = (userId: string) => {
    const {messages, messagesIds = []} = context.messages.selectors.getConversation(userId) ?? {};
    return messages?.get(messagesIds[0] ?? '');
  };

  test.each([{isListed: true}, {isListed: false}])(
    'an older page undoes neither edit nor deletion of a message (listed: $isListed)',
    async ({isListed}) => {
      const {me, other} = meet();
      if (isListed) {
        await finished(load(other));
      }
      const {control} = standIn.server;
      await changeDuring(load(other), () =>
        control.act({member: other, does: 'edit', to: me, text: 'Hello'}),
      );
      expect(newest(other)?.content).toBe('Hello');
      await changeDuring(load(other), () => control.act({member: other, does: 'delete', to: me}));
      expect(newest(other)?.type).toBe(MessageType.Deleted);
    },
  );

  test('a page that was asked for before the messages were read shows them as read', async () => {
    const {other} = meet();
    await finished(load(other));
    await changeDuring(load(other), () =>
      context.messages.actions.readAllIncomingUnreadMessages({userId: other}),
    );
    expect(newest(other)).toMatchObject({read: true, content: 'Helo'});
  });
});

test('safe mode that was switched off meanwhile stays off', async () => {
  const {control, world} = standIn.server;
  const me = control.member({gender: 'mal', waitlist: 'approved'});
  const her = control.member().id;
  control.act({member: her, does: 'write', to: me.id, text: 'Hello'});
  signIn(standIn.server, me);
  const {actions, selectors} = context.messages;
  await changeDuring(
    done => actions.getSafeModeState({userId: her}, done),
    () => world.dialogs.switchSafeModeOff(world.member(her), world.member(me.id)),
  );
  expect(selectors.getSafeModeEnabled(her)).toBe(false);
});

test('a vote on a post of the official channel does not take itself back', async () => {
  const {control, rule} = standIn.server;
  const me = control.member();
  const id = control.post(me.id, {text: 'News', likes: 3});
  signIn(standIn.server, me);
  const {actions, selectors} = context.orvelChat;
  const load: Action = done => actions.fetchMessages({ids: [id]}, done);
  await finished(load);
  // The posts are asked for again while the vote is on its way, and before it.
  rule({method: 'PUT', path: '/dialogs/messages/**', delayMs: 250, times: 1});
  const vote = {messageId: id, action: OrvelChatMessageRatingAction.Like};
  await changeDuring(load, () => {
    actions.updateMessageRating(vote);
    return changeDuring(load, () => {});
  });
  expect(selectors.getMessageById(id)).toMatchObject({likes: 4, userAction: 'like'});
});

test('whoever was hidden during a search is not in its result', async () => {
  const {control} = standIn.server;
  signIn(standIn.server, control.member());
  const search: Action = done => context.feed.actions.fetchUsers({reload: true}, done);
  await finished(search);
  const [hidden = ''] = context.feed.store.getState().usersIds;
  await changeDuring(search, async () => {
    await finished(done => context.myLikes.actions.hideUser({userId: hidden}, done));
    context.feed.actions.removeUserFromList({userId: hidden});
  });
  const {usersIds} = context.feed.store.getState();
  expect(usersIds.length).toBeGreaterThan(0);
  expect(usersIds).not.toContain(hidden);
});

test('a chat that is deleted just before the list is loaded does not come back', async () => {
  const {control, rule} = standIn.server;
  const me = control.member();
  const [gone = '', stays = ''] = [1, 2].map(() => control.member().id);
  [gone, stays].forEach(member => control.act({member, does: 'write', to: me.id, text: 'Hello'}));
  signIn(standIn.server, me);
  const {actions, selectors, store} = context.contacts;
  actions.reset();
  await finished(actions.fetchContacts);
  // The list is read while the deletion is on its way.
  rule({method: 'DELETE', path: '/users/*/events/*', delayMs: 60, times: 1});
  rule({method: 'GET', path: '/users/*/events', holdMs: 150, query: {select: '*'}, times: 1});
  const deletion = finished(done => actions.deleteContactEvent(gone, done));
  await finished(actions.fetchContacts);
  await deletion;
  expect(store.getState().contactsIds).toEqual([stays]);
  expect(selectors.contacts.get(gone)).toBeUndefined();
});

test("a new chat that is deleted while its member's record is on its way does not come back", async () => {
  const {control, rule} = standIn.server;
  const me = control.member();
  const [gone = '', emptied = '', stays = ''] = [1, 2, 3].map(() => control.member().id);
  signIn(standIn.server, me);
  context.contacts.actions.reset();
  rule({path: '/users/*', holdMs: 100, times: 3});
  for (const member of [gone, emptied, stays]) {
    control.act({member, does: 'write', to: me.id, text: 'Hello'});
  }
  context.contacts.actions.deleteContactEvent(gone);
  control.act({member: emptied, does: 'delete-chat', to: me.id});
  await until(() => context.contacts.selectors.contacts.get(stays));
  await new Promise(resolve => setTimeout(resolve, 50));
  expect(context.contacts.store.getState().contactsIds).toEqual([stays]);
});
