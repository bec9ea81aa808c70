import {initialPersistence} from './initialPersistence';
import {
  type CardGameKeys,
  type DeviceSettingsKeys,
  type LikesKeys,
  PersistenceKeys,
  PersistenceScopes,
  type PushNotificationsKeys,
  type RatingAndReviewKeys,
} from './keys';
import {Persistence} from './Persistence';
import type {KeyIn, StoredScope} from './storedTable';

// The compiler runs these: `npm run check` fails when a line marked as an error compiles.

type Key =
  | CardGameKeys
  | DeviceSettingsKeys
  | LikesKeys
  | PersistenceKeys
  | PushNotificationsKeys
  | RatingAndReviewKeys;
type KeyWithLine = {[Scope in StoredScope]: KeyIn<Scope> | KeyIn<Scope, 'member'>}[StoredScope];

export const everyKeyHasALine = (key: Key): KeyWithLine => key;

export const readAtStart = () => {
  initialPersistence.read(PersistenceScopes.WaitingList, PersistenceKeys.WaitingListStep);
  // @ts-expect-error: the start does not read this scope
  initialPersistence.read(PersistenceScopes.Feed, PersistenceKeys.FeedAnimationDisplayed);
  // @ts-expect-error: it lies under the member's id
  initialPersistence.read(PersistenceScopes.Chats, PersistenceKeys.IncomingMessages);
};

export const storedOnTheDevice = async () => {
  const chats = Persistence.shared(PersistenceScopes.Chats);
  const time: number | null | undefined = await chats.loadAsync(
    PersistenceKeys.MessageDisappearTime,
  );
  // @ts-expect-error: a time is no text
  const text: string | null | undefined = await chats.loadAsync('message-disappear-time');
  // @ts-expect-error: a text is no time
  await chats.storeAsync(PersistenceKeys.MessageDisappearTime, 'soon');
  // @ts-expect-error: a key without a line
  await chats.storeAsync('muted', true);
  // @ts-expect-error: a key of another scope
  await chats.storeAsync(PersistenceKeys.Uuid, 'device-1');
  // @ts-expect-error: a member's value needs the member's id
  await chats.removeAsync(PersistenceKeys.SettledMessages);
  // @ts-expect-error: a scope without a line
  Persistence.shared('chat');
  return [time, text];
};

export const storedForAMember = async () => {
  const chats = Persistence.shared(PersistenceScopes.Chats, '5');
  await chats.removeAsync(PersistenceKeys.SettledMessages);
  // @ts-expect-error: it lies on the device, without an id
  await chats.removeAsync(PersistenceKeys.MessageDisappearTime);
};
