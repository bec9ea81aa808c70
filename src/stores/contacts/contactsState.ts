import {MessageDeliveryStatus, type User, type UserEvent} from '@/api/adapters';
import {LoadState} from '@/api/enumerations';
import type {RealtimePayloads} from '@/api/realtime/realtimeEvents';
import type {WsEventType} from '@/api/realtime/wsEventType';
import {apiMetaAdapter} from '../messages/messageAdapters';
import {type EventList, unique, withLoadedEvents, withoutEvent} from '../shared/eventLists';
import {otherInDialog} from '../shared/otherMember';
import {
  type MediaSourcesOfUsers,
  mediaSourcesOf,
  userMediaAdapter,
} from '../shared/userMediaAdapter';

/** A conversation: the feed entry that holds its last message. */
export type Contact = UserEvent;
type Contacts = Record<string, Contact>;

export type ContactsState = {
  /** By the other member's id. */
  contacts: Contacts;
  /** Newest first. */
  contactsIds: string[];
  /** Conversations whose messages were all deleted; shown below the others. */
  deletedContactsIds: string[];
  loadState: LoadState;
  userMediaSources: MediaSourcesOfUsers;
};

export const initialContactsState = (): ContactsState => ({
  contacts: {},
  contactsIds: [],
  deletedContactsIds: [],
  loadState: LoadState.Initial,
  userMediaSources: {},
});

const listOf = ({contacts, contactsIds, deletedContactsIds}: ContactsState): EventList => ({
  events: contacts,
  ids: [...contactsIds, ...deletedContactsIds],
});

const isDeleted = (contact: Contact | undefined) => Boolean(contact?.payload?.meta?.deleted);

const newestFirst = (contacts: Contacts, ids: readonly string[]) => {
  const timeOf = (id: string) => contacts[id]?.timestamp ?? 0;
  return unique(ids).sort((a, b) => timeOf(b) - timeOf(a));
};

export type ContactsLoad =
  | {loadState: LoadState}
  | {
      loadState: LoadState;
      /** The contacts as they were when the load began. */
      before: Contacts;
      loaded: EventList;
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
  const read = isPartial
    ? {events: {...before, ...loaded.events}, ids: unique([...loaded.ids, ...now.ids])}
    : loaded;
  const {events, ids} = withLoadedEvents(before, now, read);
  const sorted = newestFirst(events, ids);
  return {
    contacts: events,
    contactsIds: sorted.filter(id => !isDeleted(events[id])),
    deletedContactsIds: sorted.filter(id => isDeleted(events[id])),
    loadState,
    userMediaSources: mediaSourcesOf(events),
  };
};

/** Only a contact that is known can change. */
const changed = (
  state: ContactsState,
  userId: string | undefined,
  change: (contact: Contact) => Partial<Contact>,
): Partial<ContactsState> => {
  const contact = userId ? state.contacts[userId] : undefined;
  return userId && contact
    ? {contacts: {...state.contacts, [userId]: {...contact, ...change(contact)}}}
    : state;
};

export type NewContact = {userId: string; contact: Contact} | {userId: string; member: User};

export const withContact = (
  state: ContactsState,
  added: NewContact | undefined,
): Partial<ContactsState> => {
  if (!added) {
    return state;
  }
  const {userId} = added;
  const known = state.contacts[userId];
  if ('member' in added) {
    return {
      ...changed(state, userId, () => ({'user-details': added.member})),
      ...(known && {
        userMediaSources: {...state.userMediaSources, [userId]: userMediaAdapter(added.member)},
      }),
    };
  }
  const {contact} = added;
  // Of two messages that came together the first one's answer may be the last.
  const isOlder = known !== undefined && known.timestamp > contact.timestamp;
  const entry = isOlder ? {...contact, ...known} : {...known, ...contact};
  const contacts = {...state.contacts, [userId]: entry};
  return {
    contacts,
    contactsIds: newestFirst(contacts, [userId, ...state.contactsIds]),
    deletedContactsIds: state.deletedContactsIds.filter(id => id !== userId),
    userMediaSources: {...state.userMediaSources, ...mediaSourcesOf({[userId]: entry})},
  };
};

export const withoutContact = (
  state: ContactsState,
  {userId}: {userId: string},
): Partial<ContactsState> => ({
  contacts: withoutEvent(listOf(state), userId).events,
  contactsIds: state.contactsIds.filter(id => id !== userId),
  deletedContactsIds: state.deletedContactsIds.filter(id => id !== userId),
});

const withMeta = ({payload}: Contact, meta: Contact['payload']['meta'], text = payload.text) => ({
  payload: {...payload, text, meta: {...payload.meta, ...meta}},
});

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

export const withSeenMessages = (
  state: ContactsState,
  {sender, recipient}: RealtimePayloads[typeof WsEventType.MessagesSeen],
) =>
  changed(state, otherInDialog(sender, recipient), ({payload}) => ({
    stale: true,
    stack: 0,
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
  if (!isWhole || !state.contacts[userId]) {
    return state;
  }
  return {
    ...changed(state, userId, contact => withMeta(contact, {deleted: true})),
    contactsIds: state.contactsIds.filter(id => id !== userId),
    deletedContactsIds: unique([...state.deletedContactsIds, userId]),
  };
};

/** A match that nobody has written to is no unread message. */
const countedContacts = ({contacts, contactsIds}: ContactsState) =>
  contactsIds.flatMap(id => {
    const contact = contacts[id];
    const isCounted = contact?.['user-details']?.id && contact.payload['text-id'] !== 'match-added';
    return isCounted ? [contact] : [];
  });

export const unreadMessagesOf = (state: ContactsState) =>
  countedContacts(state).reduce((sum, {stack}) => sum + (stack ?? 0), 0);

export const unreadOutgoingMessagesOf = (state: ContactsState) =>
  countedContacts(state).filter(
    ({outgoing, deliveryStatus}) => outgoing && deliveryStatus !== MessageDeliveryStatus.Seen,
  ).length;
