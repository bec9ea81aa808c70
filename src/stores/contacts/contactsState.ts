import {isOwnId, MessageDeliveryStatus, type User, type UserEvent} from '@/api/adapters';
import {LoadState} from '@/api/enumerations';
import type {RealtimePayloads} from '@/api/realtime/realtimeEvents';
import type {WsEventType} from '@/api/realtime/wsEventType';
import {apiMetaAdapter, updatedMeta} from '../messages/messageAdapters';
import {
  type EventList,
  type EventRows,
  idsOf,
  unique,
  withLoadedEvents,
  withMediaSources,
  withNewEvent,
} from '../shared/eventLists';
import {IdMap} from '../shared/IdMap';
import {otherInDialog} from '../shared/otherMember';
import {withoutId} from '../shared/sortedIds';
import {type UserMediaSources, userMediaAdapter} from '../shared/userMediaAdapter';

/** A conversation: the feed entry that holds its last message. */
export type Contact = UserEvent;
type Contacts = IdMap<Contact>;

export type ContactsState = {
  /** By the other member's id. */
  contacts: Contacts;
  /** Newest first. */
  contactsIds: readonly string[];
  /** Conversations whose messages were all deleted; shown below the others. */
  deletedContactsIds: readonly string[];
  loadState: LoadState;
  /** A load has brought them all: whoever is not listed has no chat with the member. */
  isComplete: boolean;
  userMediaSources: IdMap<UserMediaSources>;
  /** Whose first message has come and whose record has not. Without it the chat is not listed yet. */
  arrivingIds: readonly string[];
  /** Whose chats have left the list; a load that is under way leaves them out. */
  removedIds: readonly string[];
};

export const initialContactsState = (): ContactsState => ({
  contacts: IdMap.empty(),
  contactsIds: [],
  deletedContactsIds: [],
  loadState: LoadState.Initial,
  isComplete: false,
  userMediaSources: IdMap.empty(),
  arrivingIds: [],
  removedIds: [],
});

const listOf = ({contacts, contactsIds, deletedContactsIds}: ContactsState): EventList => ({
  events: contacts,
  ids: [...contactsIds, ...deletedContactsIds],
});

/** All its messages were deleted. */
export const isDeleted = (contact: Contact) => Boolean(contact.payload?.meta?.deleted);

/** In place of the id of an entry that the server no longer has. */
const NO_ENTRY = 0;

/** The server deleted its entry but not its messages; the row is the only way to try again. */
export const isHalfDeleted = (contact: Contact | undefined) => contact?.['event-id'] === NO_ENTRY;

export type ContactsLoad =
  | {loadState: LoadState; isComplete?: true}
  | {
      loadState: LoadState;
      /** The contacts as they were when the load began. */
      before: Contacts;
      loaded: EventRows;
      /** Pages are missing: the other contacts stay. */
      isPartial: boolean;
    };

export const withLoadedContacts = (
  state: ContactsState,
  load: ContactsLoad | undefined,
): Partial<ContactsState> => {
  if (!load || !('loaded' in load)) {
    return load ?? state;
  }
  const {loadState, before, loaded, isPartial} = load;
  const now = listOf(state);
  const rowsOf = ({events, ids}: EventList) =>
    ids.map(id => [id, events.get(id) as Contact] as const);
  const kept = rowsOf(now).filter(([, contact]) => isPartial || isHalfDeleted(contact));
  const list = withLoadedEvents(before, now, [...new Map([...kept, ...loaded])]);
  const rows = rowsOf(list).sort(([, a], [, b]) => b.timestamp - a.timestamp);
  return {
    contacts: list.events,
    contactsIds: idsOf(rows.filter(([, contact]) => !isDeleted(contact))),
    deletedContactsIds: idsOf(rows.filter(([, contact]) => isDeleted(contact))),
    loadState,
    isComplete: state.isComplete || !isPartial,
    userMediaSources: withMediaSources(state.userMediaSources.only(list.ids), rows),
  };
};

/** Only a contact that is known can change. */
const changed = (
  state: ContactsState,
  userId: string | undefined,
  change: (contact: Contact) => Partial<Contact>,
): Partial<ContactsState> => {
  const contact = userId ? state.contacts.get(userId) : undefined;
  return userId && contact
    ? {contacts: state.contacts.with(userId, {...contact, ...change(contact)})}
    : state;
};

export type NewContact = {userId: string} & (
  | {contact: Contact}
  | {member: User}
  | {isArriving: true}
);

export const withContact = (
  state: ContactsState,
  added: NewContact | undefined,
): Partial<ContactsState> => {
  if (!added) {
    return state;
  }
  const {userId} = added;
  const known = state.contacts.get(userId);
  if ('isArriving' in added) {
    return {arrivingIds: unique([...state.arrivingIds, userId])};
  }
  if ('member' in added) {
    return {
      ...changed(state, userId, () => ({'user-details': added.member})),
      ...(known && {
        userMediaSources: state.userMediaSources.with(userId, userMediaAdapter(added.member)),
      }),
    };
  }
  const {contact} = added;
  if (!known && !state.arrivingIds.includes(userId)) {
    // The chat was deleted while the member's record was on its way.
    return state;
  }
  // Of two messages that came together the first one's answer may be the last.
  if (known && known.timestamp > contact.timestamp) {
    return state;
  }
  const entry = {...known, ...contact};
  const {events, ids} = withNewEvent(
    {events: state.contacts, ids: state.contactsIds},
    userId,
    entry,
  );
  return {
    contacts: events,
    contactsIds: ids,
    deletedContactsIds: withoutId(state.deletedContactsIds, userId),
    arrivingIds: withoutId(state.arrivingIds, userId),
    userMediaSources: withMediaSources(state.userMediaSources, [[userId, entry]]),
  };
};

export const withoutContact = (
  state: ContactsState,
  {userId}: {userId: string},
): Partial<ContactsState> => ({
  contacts: state.contacts.without(userId),
  contactsIds: withoutId(state.contactsIds, userId),
  deletedContactsIds: withoutId(state.deletedContactsIds, userId),
  arrivingIds: withoutId(state.arrivingIds, userId),
  removedIds: state.removedIds.concat(userId),
});

const withMeta = ({payload}: Contact, meta: Contact['payload']['meta'], text = payload.text) => ({
  payload: {...payload, text, meta: updatedMeta(payload.meta, meta)},
});

export type FailedDeletion = {
  userId: string;
  /** As it was before. */
  contact: Contact;
  isEntryGone: boolean;
  areMessagesGone: boolean;
};

/** The contact returns to its place, without what has been deleted after all. */
export const withRestoredContact = (
  state: ContactsState,
  {userId, contact, isEntryGone, areMessagesGone}: FailedDeletion,
) => {
  // A message has brought it back already.
  if (state.contacts.get(userId)) {
    return state;
  }
  const restored = {
    ...contact,
    ...(isEntryGone && {'event-id': NO_ENTRY}),
    ...(areMessagesGone && {payload: {...contact.payload, text: '', meta: {deleted: true}}}),
    ...((isEntryGone || areMessagesGone) && {stale: true, stack: 0}),
  };
  const {loadState, contacts: before} = state;
  return withLoadedContacts(state, {
    loadState,
    before,
    loaded: [[userId, restored]],
    isPartial: true,
  });
};

export const withReadContact = (state: ContactsState, {userId}: {userId: string}) =>
  changed(state, userId, () => ({stale: true, stack: 0}));

/** The channel's contact previews another post; one unread post less is waiting. */
export const withChannelMessage = (
  state: ContactsState,
  {userId, channelMessageId}: {userId?: string; channelMessageId?: string},
) =>
  channelMessageId
    ? changed(state, userId, contact => {
        const isOther = contact.payload.meta['channel-message-id'] !== channelMessageId;
        return {
          ...withMeta(contact, {'channel-message-id': channelMessageId}),
          stack: isOther ? Math.max(0, contact.stack - 1) : contact.stack,
        };
      })
    : state;

export const withPaidMessage = (state: ContactsState, {userId}: {userId: string}) =>
  changed(state, userId, contact =>
    withMeta(contact, {
      tariffication: {...contact.payload.meta.tariffication, cost: null, paid: true},
    }),
  );

/** The recipient has read. That the other member has says nothing of what is unread here. */
export const withSeenMessages = (
  state: ContactsState,
  {sender, recipient}: RealtimePayloads[typeof WsEventType.MessagesSeen],
) =>
  changed(state, otherInDialog(sender, recipient), ({payload}) => ({
    ...(isOwnId(recipient) && {stale: true, stack: 0}),
    payload: {...payload, seen: true},
    deliveryStatus: MessageDeliveryStatus.Seen,
  }));

type Updated = RealtimePayloads[typeof WsEventType.MessageUpdated];

export const withEditedMessage = (state: ContactsState, {text, meta, ...dialog}: Updated) =>
  changed(state, otherInDialog(dialog['sender-id'], dialog['recipient-id']), contact =>
    withMeta(contact, apiMetaAdapter(meta), text),
  );

export const withEmptiedDialog = (
  state: ContactsState,
  dialog: RealtimePayloads[typeof WsEventType.MessagesRemoved],
): Partial<ContactsState> => {
  const {'sender-id': sender, 'recipient-id': recipient, 'delete-all': isWhole} = dialog;
  const userId = otherInDialog(sender, recipient);
  if (!isWhole || !state.contacts.get(userId)) {
    return isWhole ? {arrivingIds: withoutId(state.arrivingIds, userId)} : state;
  }
  return {
    ...changed(state, userId, contact => ({...withMeta(contact, {deleted: true}), stack: 0})),
    contactsIds: withoutId(state.contactsIds, userId),
    deletedContactsIds: unique([...state.deletedContactsIds, userId]),
  };
};

/** A match that nobody has written to is no unread message. */
const isCounted = (contact: Contact) =>
  contact['user-details']?.id &&
  contact.payload['text-id'] !== 'match-added' &&
  !isDeleted(contact);

export const countUnreadMessages = IdMap.sumOf<Contact>(contact =>
  isCounted(contact) ? (contact.stack ?? 0) : 0,
);

export const countUnreadOutgoingMessages = IdMap.sumOf<Contact>(contact => {
  const isUnread = contact.outgoing && contact.deliveryStatus !== MessageDeliveryStatus.Seen;
  return isUnread && isCounted(contact) ? 1 : 0;
});
