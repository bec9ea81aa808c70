/*
 * Runs `useVideoPreloader` against a test server, with real requests and real time. Rules on the
 * server decide how the next requests are answered, and its log shows how many were made. Each
 * test begins with a new member, an empty video cache and a cleared log, so files and counts do
 * not carry over.
 */
import {runInThisContext} from 'node:vm';
import {act, renderHook, waitFor} from '@testing-library/react-native';
import * as alerts from '@/components/alerts';
import {reportFailuresTo} from '@/core/guard';
import {removeCacheFolder} from '@/platform/cacheFolder';
import {signIn} from '../../../../../test/member';
import {startStandIn, until} from '../../../../../test/standIn';
import {useVideoPreloader} from './useVideoPreloader';

// The browser's cache downloads for real; a phone's needs a phone.
jest.mock('@/platform/cacheFolder', () => require('@/platform/cacheFolder/index.web'));
// The preloader fetches only with the focus, so it is held at true.
jest.mock('@/hooks/navigation', () => ({useIsFocused: () => true}));

// Node's own `fetch` and `AbortController` replace those of the test environment. They are taken
// as a pair, since `fetch` refuses a signal of a foreign class.
Object.assign(globalThis, runInThisContext('({fetch, AbortController})'));
let files = 0;
// A running number makes each address different, so equal paths mean that the same file was given
// again.
URL.createObjectURL = () => `blob:${++files}`;
URL.revokeObjectURL = () => {};

const standIn = startStandIn();
const alert = jest.spyOn(alerts, 'showSomethingWentWrongAlert').mockImplementation();
const path = '/dialogs/usermedia/*/*/clip.mp4';
const video = {senderId: '261', recipientId: '', basename: 'clip.mp4'};

beforeEach(async () => {
  reportFailuresTo(() => {});
  video.recipientId = signIn(standIn.server, standIn.server.control.member({}));
  await removeCacheFolder('videos');
  standIn.server.log.clear();
  alert.mockClear();
});

/**
 * Signing in and other calls have different paths and are not counted.
 */
const requests = () => standIn.server.log.after().filter(one => one.path.includes('/usermedia/'));
const view = (changes = {}) => renderHook(() => useVideoPreloader({...video, ...changes}));
const sleep = (time: number) => act(() => new Promise(resolve => setTimeout(resolve, time)));
const played = async ({result}: ReturnType<typeof view>) => {
  await waitFor(() => expect(result.current.path).not.toBe(''), {timeout: 15_000});
  return result.current.path;
};

test('it waits as long as the server says, and the next viewer asks for nothing', async () => {
  standIn.server.rule({path, status: 418, times: 1});
  standIn.server.rule({path, status: 204, headers: {'Retry-After': '3'}, times: 1});
  const start = Date.now();
  const file = await played(view());
  // The pauses are 3 seconds for the 204 and 1.5 for the 418, 4.5 in all, less 50 ms of tolerance.
  // The upper bound is 10 + 1.5 seconds, which a wait that ignored the header would exceed.
  expect(Date.now() - start).toBeGreaterThan(4450);
  expect(Date.now() - start).toBeLessThan(11_500);
  // The rule that was added last answers first, so the 204 comes before the 418.
  expect(requests().map(({status}) => status)).toEqual([204, 418, 206]);

  expect(await played(view())).toBe(file);
  expect(requests()).toHaveLength(3);
  expect(alert).not.toHaveBeenCalled();
}, 30_000);

// The last row sends 1 byte and announces 99, so it is refused although 206 is a good status.
// Neither 500 nor 206 has a pause, so `loadVideo` throws instead of asking again.
test.each([
  {when: 'an error', rule: {status: 500, body: {error: 'broken'}}},
  {when: 'a download that breaks off', rule: {breakAfter: 100}},
  {when: 'a part only', rule: {status: 206, body: 'a', headers: {'Content-Range': 'bytes 0-0/99'}}},
])('after $when nothing plays, and the next viewer asks again', async ({rule}) => {
  standIn.server.rule({path, times: 1, ...rule});
  const first = view();
  await act(() => until(() => alert.mock.calls.length));
  expect(first.result.current.path).toBe('');

  // The rule was good for one request, so this one gets the whole video.
  await played(view());
  expect(requests()).toHaveLength(2);
});

test('a viewer that has closed asks no more', async () => {
  // Half a second is a pause of 500 ms. The sleep of 1000 ms below outlasts it, so a viewer that
  // still ran would have asked again.
  standIn.server.rule({path, status: 204, headers: {'Retry-After': '0.5'}, times: 1});
  const {unmount} = view();
  await until(() => requests().length);
  unmount();
  await sleep(1000);
  expect(requests()).toHaveLength(1);
  expect(alert).not.toHaveBeenCalled();
});

test('an own file and a hostile name are not asked for', async () => {
  const own = view({_source: 'file:///own.mp4'});
  const hostile = view({basename: '../../../../tags'});
  // An ordinary video is played to its end last, which gives the two before it time to ask, and
  // its request is the one that is counted.
  await played(view());
  expect([own.result.current.path, hostile.result.current.path]).toEqual(['file:///own.mp4', '']);
  // Four steps up from the video's folder lead to the root, so a request for the odd name could
  // also show up as `/tags`.
  expect(standIn.server.log.after().filter(one => /usermedia|^\/tags/.test(one.path))).toHaveLength(
    1,
  );
});
