import {LoadState, UserEventType} from '@/api/enumerations';
import {realtimeEvents} from '@/api/realtime/realtimeEvents';
import {WsEventType} from '@/api/realtime/wsEventType';
import {defineModel, Flux, selectorsOf} from '@/core/flux';
import {context} from '../context';
import {otherMemberOf} from '../shared/otherMember';
import {
  countUnreadMessages,
  countUnreadOutgoingMessages,
  initialContactsState,
  isHalfDeleted,
  withChannelMessage,
  withContact,
  withEditedMessage,
  withEmptiedDialog,
  withLoadedContacts,
  withoutContact,
  withPaidMessage,
  withReadContact,
  withRestoredContact,
  withSeenMessages,
} from './contactsState';
import {createContactsActions} from './createContactsActions';

/** A realtime entry that is over already. */
const NO_TIME = '00:00:00';

export const ContactsModel = defineModel({
  name: 'contacts',
  state: initialContactsState,
  actions: createContactsActions,
  on: {
    fetchContacts: withLoadedContacts,
    markAsRead: withReadContact,
    addContact: withContact,
    deleteContactEvent: (state, who) => (who ? withoutContact(state, who) : state),
    restoreContact: withRestoredContact,
    removeContactFromStore: withoutContact,
    updateContactChannelMessageId: withChannelMessage,
    updateContactMessageCost: withPaidMessage,
    resetList: () => ({
      ...initialContactsState(),
      loadState: LoadState.Fulfilled,
      isComplete: true,
    }),
  },
  events: {
    [WsEventType.UserEventsStaled]: (state, event) =>
      event.type === UserEventType.Contact
        ? withReadContact(state, {userId: String(event['user-id'])})
        : state,
    [WsEventType.MessagesSeen]: withSeenMessages,
    [WsEventType.MessagesRemoved]: withEmptiedDialog,
  },
  onCreated: ({store, actions}) => {
    realtimeEvents.addListener(WsEventType.UserEventsAdded, event => {
      if (event.type === UserEventType.Contact && event.ttl !== NO_TIME) {
        const userId = otherMemberOf(event);
        actions.addContact({contact: event, userId});
        context.feed.actions.removeUserFromList({userId});
      }
    });
    realtimeEvents.addListener(WsEventType.UserEventsRemoved, event => {
      const userId = otherMemberOf(event);
      // The news of an own deletion may come after its failed other half has put the contact back.
      const isRestored = isHalfDeleted(store.getState().contacts.get(userId));
      if (event.type === UserEventType.Contact && !isRestored) {
        actions.deleteContactEvent(userId);
      }
    });
    realtimeEvents.addListener(WsEventType.MessageUpdated, event => {
      if (!event['is-last']) {
        return;
      }
      if (event.meta?.['deleted-by']) {
        // The list has to show the message before it.
        actions.fetchContacts();
      } else {
        store.setState(state => withEditedMessage(state, event));
      }
    });
  },
});

/** The member's conversations. */
export const createContactsModel = () => {
  const {store, actions} = Flux.shared().get(ContactsModel);
  const selectors = selectorsOf(store, {
    unreadMessages: state => countUnreadMessages(state.contacts),
    unreadOutgoingMessages: state => countUnreadOutgoingMessages(state.contacts),
    userMediaSources: state => state.userMediaSources,
    contacts: state => state.contacts,
  });
  return {store, actions, selectors};
};
