/*
 * Checks which neighbours a card move is given and when the selfie invitation stands. The expected
 * tags are positions in the string given to `chatOf`, where 0 is the newest message.
 */
import {renderHook} from '@testing-library/react-native';
import {MessagesError} from '@/api/adapters';
import {prepareContext} from '@/stores/rootContext';
import {chatOf} from '../../../../test/chatMessages';
import {cardNeighbours} from './cardNeighbours';
import {useIsSelfieInvited} from './useIsSelfieInvited';

beforeAll(() => prepareContext());

test('a card move knows its nearest neighbours, and other messages none', () => {
  const chat = chatOf('CAtcTCtc');
  // From the C at 5, the nearest newer card is the c at 3, the nearest newer answer the A at 1,
  // and the nearest older card the c at 7.
  expect(cardNeighbours(chat, 5, {})).toMatchObject({
    nextCardMessage: {tag: '3'},
    nextAnswerMessage: {tag: '1'},
    previousCardMessage: {tag: '7'},
  });
  expect(cardNeighbours(chat, 0, {})).toEqual({
    previousCardMessage: expect.objectContaining({tag: '3'}),
  });
  expect(cardNeighbours(chat, 2, {})).toBeUndefined();

  // With tags 1 and 3 failed, the search goes past 3 to the card at 0, and no answer is left.
  const failure = {errorType: MessagesError.SendMessageFailed};
  expect(cardNeighbours(chat, 5, {1: failure, 3: failure})).toMatchObject({
    nextCardMessage: {tag: '0'},
    nextAnswerMessage: undefined,
  });
});

test('two members who invite each other and both accept see each other’s question', () => {
  const chat = chatOf('YyCc');
  expect(cardNeighbours(chat, 0, {})).toMatchObject({previousCardMessage: {tag: '3'}});
  expect(cardNeighbours(chat, 1, {})).toMatchObject({previousCardMessage: {tag: '2'}});
});

test.each([
  {chats: ['T'], isInvited: true},
  {chats: ['t'], isInvited: false},
  {chats: ['T', 'TT'], isInvited: true},
  {chats: ['TT', 'STT'], isInvited: false},
  {chats: ['tTT', 'TT'], isInvited: false},
  {chats: ['TT'], isAIUser: true, isInvited: false},
])('a selfie is invited after $chats: $isInvited', async ({chats, isAIUser = false, isInvited}) => {
  // One hook instance lives through all the steps, so what it found in 'tTT' still counts in 'TT'.
  const {result, rerender} = await renderHook(
    (chat: string) => useIsSelfieInvited(chatOf(chat), isAIUser),
    {initialProps: ''},
  );
  for (const chat of chats) {
    await rerender(chat);
  }
  expect(result.current).toBe(isInvited);
});
