import {act, renderHook, waitFor} from '@testing-library/react-native';
import {reportFailuresTo} from '@/core/guard';
import {startStandIn} from '../../../../../test/standIn';
import {useGiphy} from './useGiphy';

const standIn = startStandIn();
reportFailuresTo(jest.fn());
beforeEach(() => standIn.server.reset());

const answer = (query: Record<string, string>, ids: string[], total: number, delayMs = 0) =>
  standIn.server.rule({
    path: '/v1/gifs/*',
    query,
    delayMs,
    status: 200,
    body: {data: ids.map(id => ({id})), pagination: {total_count: total}},
  });
const asked = () => standIn.server.log.after().map(({query}) => `${query.q ?? ''}@${query.offset}`);

/**
 * Returns once the first load has ended. `ids` is a function, so that it reads the current result
 * at each call.
 */
const openPicker = async () => {
  const {result} = await renderHook(useGiphy);
  await waitFor(() => expect(result.current.isLoading).toBe(false), {timeout: 10_000});
  return {result, ids: () => result.current.gifs.map(({id}) => id)};
};

test('pages one at a time up to the total, and shows no GIF twice', async () => {
  answer({offset: '0'}, ['a', 'b'], 5);
  answer({offset: '2'}, ['b', 'c'], 5);
  answer({offset: '4'}, ['d'], 5);
  const {result, ids} = await openPicker();
  // Of the two calls in a round, the second finds a request running and does nothing. "b" is sent
  // twice but still counts, so the offsets go 0, 2, 4. The last page brings the offset to the
  // total of 5, and the third round asks for nothing.
  for (let round = 0; round < 3; round += 1) {
    await act(() => Promise.all([result.current.loadMore(), result.current.loadMore()]));
  }
  expect(asked()).toEqual(['@0', '@2', '@4']);
  expect(ids()).toEqual(['a', 'b', 'c', 'd']);
});

// The answer to "r" is held back by 300 ms and arrives after that to "r & b", so it has to be
// dropped.
test('the newest search counts, also for the next page', async () => {
  const {result, ids} = await openPicker();
  answer({q: 'r'}, ['late'], 9, 300);
  answer({q: 'r & b', offset: '0'}, ['one'], 2);
  answer({q: 'r & b', offset: '1'}, ['two'], 2);
  await act(() => Promise.all(['r', 'r & b'].map(result.current.fetchGifsByQuery)));
  await act(async () => result.current.loadMore());
  expect(ids()).toEqual(['one', 'two']);
});

// A failure leaves the former list standing, while an answer without a list empties it. Loading
// ends in both cases.
test.each([
  {when: 'a failure', status: 500, body: {}, left: ['a']},
  {when: 'an answer without a list', status: 200, body: {}, left: []},
])('a search ends with $when', async ({status, body, left}) => {
  answer({offset: '0'}, ['a'], 1);
  const {result, ids} = await openPicker();
  standIn.server.rule({path: '/v1/gifs/search', status, body});
  await act(() => result.current.fetchGifsByQuery('cat'));
  expect(ids()).toEqual(left);
  expect(result.current.isLoading).toBe(false);
});
