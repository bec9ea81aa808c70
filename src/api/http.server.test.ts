import {api, UserEventType} from '@/api';
import {signIn} from '../../test/member';
import {startStandIn} from '../../test/standIn';

const standIn = startStandIn();

const PAGE = '<!doctype html><title>We will be back soon</title>';
const NOTICE = {error: 'busy'};

/**
 * Functions, because `api.userId` has to be read after the row has signed in.
 */
const requests = {
  'the own profile': () => api.user(api.userId).private.get(),
  'the own photos': () => api.user(api.userId).photos.origin.get(),
  'the number of chats': () => api.user(api.userId).events(UserEventType.Contact).index(),
  'a page of chats': () =>
    api.user(api.userId).events(UserEventType.Contact).get({omit: 0, select: 50}),
  'the waiting-list tag': () => api.user(api.userId).tags.waitList.get(),
  'a change': () => api.user(api.userId).patch({name: 'Eve'}),
  'the clock': () => api.null.get(),
};

// `NOTICE` is a record, so only a check for a key (`id`, `files`, `value`) or for a list turns it
// down.
test.each<[keyof typeof requests, body: unknown, isAnswer: boolean]>([
  ['the own profile', PAGE, false],
  ['the own profile', NOTICE, false],
  ['the own photos', NOTICE, false],
  ['the number of chats', NOTICE, false],
  ['a page of chats', PAGE, false],
  ['a page of chats', NOTICE, false],
  ['the waiting-list tag', 'Busy', false],
  ['the waiting-list tag', [], true],
  ['a change', PAGE, false],
  ['a change', 'OK', true],
  ['the clock', PAGE, true],
])('%s, answered with %j: %s', async (name, body, isAnswer) => {
  signIn(standIn.server, standIn.server.control.member());
  standIn.server.rule({path: '/**', status: 200, body, times: 1});
  await expect(
    requests[name]().then(
      () => true,
      () => false,
    ),
  ).resolves.toBe(isAnswer);
});
