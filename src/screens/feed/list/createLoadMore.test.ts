import {defer, of} from 'rxjs';
import {context} from '@/stores/context';
import {FeedError} from '@/stores/feed/feedState';
import {searchUntilAnswered} from '@/stores/feed/searchUntilAnswered';
import {prepareContext} from '@/stores/rootContext';
import {createLoadMore} from './createLoadMore';

// The journeys have the real search; these are about when it is asked for.
jest.mock('@/stores/feed/searchUntilAnswered');
jest.useFakeTimers();
prepareContext();

const search = jest.mocked(searchUntilAnswered);
const {store, actions} = context.feed;

/** A feed of these members on its last card; each search finds the next batch, then nobody. */
const setUp = (members: string, ...batches: string[]) => {
  actions.reset();
  store.setState({usersIds: [...members], currIndex: members.length - 1, isLoading: false});
  search.mockReset().mockReturnValue(
    defer(() => {
      const found = batches.shift();
      store.setState(
        found ? {usersIds: [...store.getState().usersIds, ...found]} : {error: FeedError.NoUsers},
      );
      return of(undefined);
    }),
  );
  const scrollToMember = jest.fn();
  const more = createLoadMore({scrollToMember, showsFooter: () => false});
  stop = more.start();
  return {more, scrollToMember};
};
let stop: () => void;
afterEach(() => stop());

test('two reports of the end are one load, after which the waiting member is moved on', () => {
  const {more, scrollToMember} = setUp('abc', 'de');
  more.load();
  more.load();
  jest.advanceTimersByTime(1049);
  expect(more.isLoadingMore$.value).toBe(true);
  jest.advanceTimersByTime(1);
  expect(more.isLoadingMore$.value).toBe(false);
  expect(search).toHaveBeenCalledTimes(1);
  expect(scrollToMember).toHaveBeenCalledWith(3);
});

test('a card that has taken the place of a hidden one is not passed', () => {
  const {scrollToMember} = setUp('abc', 'defg');
  actions.swipePrev({index: 1});
  actions.removeUserFromList({userId: 'b'});
  jest.runAllTimers();
  expect(store.getState().usersIds).toEqual([...'acdefg']);
  expect(scrollToMember).not.toHaveBeenCalled();
});

type More = ReturnType<typeof createLoadMore>;
test.each([
  {by: 'a refresh', act: (more: More) => more.onRefresh()},
  {by: 'other filters', act: () => store.setState({reloadCount: 1})},
  {by: 'the end of the screen', act: () => stop()},
  {by: 'scrolling far back', act: () => actions.swipePrev({index: 0})},
])('a load that still waits is called off by $by', ({act}) => {
  const {more} = setUp('abcdef', 'gh');
  more.load();
  act(more);
  jest.runAllTimers();
  expect(search).not.toHaveBeenCalled();
  expect(more.isLoadingMore$.value).toBe(false);
});

test('when nobody is left, the last card stays, and only coming to the end anew asks again', () => {
  const {more, scrollToMember} = setUp('abcde');
  more.load();
  jest.runAllTimers();
  // A scroll begins the pause in which the cards take no presses, wherever it leads.
  expect(scrollToMember).not.toHaveBeenCalled();
  more.load();
  actions.removeUserFromList({userId: 'e'});
  jest.runAllTimers();
  expect(search).toHaveBeenCalledTimes(1);

  actions.swipePrev({index: 1});
  actions.swipeNext({index: 2});
  more.load();
  jest.runAllTimers();
  expect(search).toHaveBeenCalledTimes(2);
});
