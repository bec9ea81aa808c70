import {renderHook} from '@testing-library/react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {context} from '@/stores/context';
import {prepareContext} from '@/stores/rootContext';
import {useListAnalytics} from './useListAnalytics';

jest.useFakeTimers();
prepareContext();

test('the server hears of a card from each member who sees it, the statistics once', async () => {
  const track = jest.spyOn(Redevu, 'trackEventLazy').mockImplementation();
  const examine = jest.spyOn(context.users.actions, 'searchExamine').mockImplementation();
  context.feed.store.setState({usersIds: ['7', '8']});
  for (const _member of ['Anna', 'Cleo']) {
    const {unmount} = await renderHook(() =>
      useListAnalytics({isFocused: true, couldShowFeed: true}),
    );
    jest.advanceTimersByTime(100);
    await unmount();
  }
  expect(examine.mock.calls).toEqual([['7'], ['7']]);
  expect(track.mock.calls).toEqual([[RedevuEvents.SerpCardShow, {Holder_id: '7', step: 0}]]);
});
