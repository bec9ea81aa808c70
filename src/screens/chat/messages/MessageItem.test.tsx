/*
 * Renders single rows of the log and checks what a message's status, sender and kind make of them:
 * ticks, marks, fallback texts and menu choices. `item` turns a server record into a row through
 * the real adapter, as member 9 sees it. Subscription and balance come from shared stores, so a
 * test that depends on one sets it before it renders. Some tests put a second message into the
 * same row, as a recycling list does.
 */
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {Image} from 'expo-image';
import type {ComponentProps} from 'react';
import {ApiMessageDeliveryStatus, LoadState, UserTagType} from '@/api/enumerations';
import type {ServerMessage} from '@/api/records';
import {editMessageState} from '@/core/state';
import {ContextMenu} from '@/platform/contextMenu';
import {context} from '@/stores/context';
import {apiMessageAdapter} from '@/stores/messages/messageAdapters';
import {prepareContext} from '@/stores/rootContext';
import {MessageItem} from './MessageItem';

jest.mock('../safeMode/useSafeModeState', () => ({useSafeModeState: () => ({})}));
jest.mock('@/platform/videoPlayer', () => ({}));

const {Delivered, Unpaid, Failed} = ApiMessageDeliveryStatus;
/**
 * Turns the default sender and recipient round, which makes the message outgoing for member 9.
 */
const own = {sender: '9', recipient: '7'};

/**
 * The defaults make an incoming, delivered and unread text; `fields` come last and override them.
 */
const item = (
  fields: Partial<ServerMessage>,
  props: Partial<ComponentProps<typeof MessageItem>> = {},
) => {
  const text = {id: 1, tag: '7_1', sender: '7', recipient: '9', text: 'Hi', timestamp: 1};
  return (
    <MessageItem
      message={apiMessageAdapter({...text, read: false, status: Delivered, ...fields}, '9')}
      isAIUser={false}
      isOrvelChat={false}
      isLastMessage
      isFirstMessage={false}
      {...props}
    />
  );
};

const subscribe = (isSubscriber: boolean) =>
  context.user.tags.store.setState(() => ({
    tags: isSubscriber ? [UserTagType.Subscription] : [],
    tagsLoadState: LoadState.Fulfilled,
  }));
const offered = () =>
  screen.UNSAFE_getByType(ContextMenu).props.items.map(({title}: {title: string}) => title);
const picture = () => screen.UNSAFE_getAllByType(Image).at(-1) as never;

beforeAll(() => prepareContext());
afterEach(() => jest.useRealTimers());

// A case without `ticks` expects none: no label is found, and both sides are undefined.
test.each([
  {when: 'delivered', message: own, ticks: 'Delivered'},
  {when: 'read', message: {...own, read: true}, ticks: 'Seen'},
  {when: 'below a picture', message: {...own, meta: {reference: 'photo:///a'}}, ticks: 'Delivered'},
  {when: 'unpaid', message: {...own, status: Unpaid}},
  {when: 'incoming', message: {}},
  {when: 'to a companion', message: own, isAIUser: true},
  {when: 'without premium', message: own, isSubscriber: false},
])('ticks when $when: $ticks', ({message, ticks, isAIUser = false, isSubscriber = true}) => {
  subscribe(isSubscriber);
  render(item(message, {isAIUser}));
  expect(screen.queryByLabelText(/^(Sent|Delivered|Seen)$/)?.props.accessibilityLabel).toBe(ticks);
});

// An unpaid message is marked only when it could be paid for: not with 0 Voziz, but with 1. A
// failed one needs no balance for its mark.
test.each([
  {when: 'failed', status: Failed, vozizBalance: 0, isMarked: true},
  {when: 'unpaid', status: Unpaid, vozizBalance: 0, isMarked: false},
  {when: 'unpaid', status: Unpaid, vozizBalance: 1, isMarked: true},
  {when: 'delivered', status: Delivered, vozizBalance: 1, isMarked: false},
])('$when with $vozizBalance Voziz is marked: $isMarked', ({status, vozizBalance, isMarked}) => {
  context.shop.store.setState(() => ({vozizBalance}));
  render(item({...own, status}));
  // The label and the button hang on the same condition, so both are there or neither is.
  const marks = [screen.queryByText('Not delivered'), screen.queryByLabelText('Re-send or delete')];
  expect(marks.map(Boolean)).toEqual([isMarked, isMarked]);
});

test("only a companion's own words lose their brackets", () => {
  render(item({text: '[smiles] Hi'}, {isAIUser: true}));
  expect(screen.queryByText('Hi')).not.toBeNull();
  screen.rerender(item({...own, text: '[smiles] Hi'}, {isAIUser: true}));
  expect(screen.queryByText('[smiles] Hi')).not.toBeNull();
});

test('a GIF that has failed does not fail the next one in its row', () => {
  render(item({meta: {reference: 'giphy:///https://gifs.test/a.gif'}}));
  fireEvent(picture(), 'error');
  expect(screen.queryByText('Gif')).not.toBeNull();
  // The new tag changes the key of the view, so the failure that the old view kept goes with it.
  screen.rerender(item({tag: '7_2', meta: {reference: 'giphy:///https://gifs.test/b.gif'}}));
  expect(screen.queryByText('Gif')).toBeNull();
});

test.each(['blurhash:/LEHV6nWB2yk8pyo0adR*/60000/60000', 'file:///private/a.jpg', '/tags'])(
  'the GIF %s is not loaded',
  address => {
    // No error is fired here: the fallback text has to be there from the first render.
    render(item({meta: {reference: `giphy:///${address}`}}));
    expect(screen.queryByText('Gif')).not.toBeNull();
  },
);

test('a gift has its name, and nothing in it to copy', () => {
  render(item({text: '', meta: {reference: 'cheer:///rose'}}));
  expect(screen.queryByText('Gift')).not.toBeNull();
  expect(offered()).toEqual(['Delete']);
});

test.each([
  {when: 'delivered', status: Delivered, choices: ['Copy', 'Edit', 'Delete']},
  {when: 'unpaid', status: Unpaid, choices: ['Copy', 'Delete']},
  {when: 'failed', status: Failed, choices: ['Copy', 'Delete']},
])('an own text that is $when offers $choices', ({status, choices}) => {
  render(item({...own, status}));
  expect(offered()).toEqual(choices);
});

test('a choice in the open menu is for the message that was held', () => {
  render(item({...own, tag: '9_1'}));
  fireEvent(screen.getByText('Hi'), 'open');
  // A text view has no key, so the one that opened its menu for 9_1 now shows 9_2. Index 1 is
  // Edit, and it must still reach 9_1.
  screen.rerender(item({...own, tag: '9_2'}));
  fireEvent(screen.getByText('Hi'), 'choose', {nativeEvent: {index: 1}});
  expect(editMessageState.state).toMatchObject({messageTag: '9_1'});
});

test("a video's first frame is asked for 52 times at most", () => {
  // Comes before the render, so that the timers which the view starts can be advanced by hand.
  jest.useFakeTimers();
  render(item({meta: {reference: 'video:///a.mp4'}}));
  let loads = 0;
  // Each turn fails one load and lets 400 ms pass for the next, until the view gives no source any
  // more. The bound of 100 ends the loop if the retries do not, and the test then fails with 100
  // in place of 52.
  while (loads < 100 && screen.UNSAFE_getByType(Image).props.source) {
    loads += 1;
    fireEvent(picture(), 'error');
    act(() => jest.advanceTimersByTime(400));
  }
  expect(loads).toBe(52);
});
