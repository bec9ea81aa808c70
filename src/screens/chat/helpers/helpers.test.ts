/*
 * Checks the chat helpers: the count of unanswered messages, sticker names, card backs and the
 * parameters of analytics events. The chats are written as strings from the newest message to the
 * oldest, with capitals for own messages and small letters for incoming ones.
 */
import {Redevu, RedevuEvents} from '@/analytics';
import {context} from '@/stores/context';
import {prepareContext} from '@/stores/rootContext';
import {chatOf} from '../../../../test/chatMessages';
import {CardShirts, cardShirts, selectCardGameShirt} from './cardShirts';
import {checkIfLastFreeMessage} from './checkIfLastFreeMessage';
import {getStickerNameFromId} from './getStickerNameFromId';
import {trackToRedevu} from './trackToRedevu';

// Exactly six counted own messages give true. In "TTvTTTT" the count stops at 2, because an
// incoming message ends it even if it is a video try.
test.each([
  ['six own above an answer', 'TTTTTTt', true],
  ['six own and nothing older', 'TTTTTT', true],
  ['seven own', 'TTTTTTTt', false],
  ['five own and a video try', 'TTVTTTt', false],
  ['six own among card moves and video tries', 'CTTTVTTTCt', true],
  ['a seventh below a card move', 'TTTTTTCT', false],
  ['a card answer as the sixth', 'TTATTTt', true],
  ['an incoming video try among them', 'TTvTTTT', false],
])('the last free message after %s', (_, chat, isLast) => {
  expect(checkIfLastFreeMessage(chatOf(chat))).toBe(isLast);
});

test("a sticker's name is what follows its pack", () => {
  // Only the part after the last `__` counts, and an id without a pack is kept whole.
  const ids = ['a__pack__happy_cat', 'lone_wolf', ''];
  expect(ids.map(getStickerNameFromId)).toEqual(['happy cat', 'lone wolf', '']);
});

// 7 % 6 = 1 is `Second` among the light backs and 7 % 2 = 1 is `Seventh` among the dark;
// `parseInt` ignores the letters after the number.
test.each([
  ['9_7', false, CardShirts.Second],
  ['9_7abc', true, CardShirts.Seventh],
  ['no number', false, CardShirts.First],
])('the back of card %s, own: %s', (tag, outgoing, shirt) => {
  expect(selectCardGameShirt(tag, outgoing)).toBe(cardShirts[shirt]);
});

test('an event orders the ids as numbers and carries only what is given, "off" too', () => {
  prepareContext();
  // Compared as text, "12" would come before "9" and the key would be "12:9".
  context.identity.store.setState(() => ({id: '12'}));
  const track = jest.spyOn(Redevu, 'trackEvent').mockImplementation();
  trackToRedevu({event: RedevuEvents.ChatShowPage, userId: '9', isHidden: false, soundOn: false});
  // `toStrictEqual` also fails on a key that is present but undefined, which `toEqual` would let
  // pass.
  expect(track.mock.calls[0]?.[1]).toStrictEqual({
    chat_id: '9:12',
    recipient_id: '9',
    is_hidden: false,
    sound: 'off',
  });
});
