import {
  type ApiError,
  api,
  axiosErrorAdapter,
  LoadState,
  sendAgainIfLost,
  UserEventType,
} from '@/api';
import {wsUserEventAdapter} from '@/api/adapters';
import type {ServerUserEvent} from '@/api/records';
import type {Dispatch} from '@/core/flux';
import {context} from '../context';
import {coalesceRequests} from '../shared/coalesceRequests';
import {fetchAllEvents, tellRead} from '../shared/eventPages';
import {fromRequest} from '../shared/fromRequest';
import type {ContactsLoad, FailedDeletion, NewContact} from './contactsState';
import {recentMember} from './recentMember';

type Who = {userId: string};

const contactOf = (userId: string) => context.contacts.selectors.contacts.get(userId);

export const createContactsActions = () => ({
  /** Completes when it starts and again at the end; a load that runs already is joined. */
  fetchContacts: () => (dispatch: Dispatch<ContactsLoad, ApiError>) => {
    dispatch.progress({loadState: LoadState.Pending});
    coalesceRequests<[ContactsLoad, ApiError?]>(
      `contacts.get.${api.userId}`,
      answer => {
        const before = context.contacts.selectors.contacts;
        const loadState = LoadState.Fulfilled;
        const removedIds = () => context.contacts.store.getState().removedIds;
        const removedBefore = removedIds().length;
        fetchAllEvents(UserEventType.Contact, () => removedIds().length).then(
          ({rows, isEmpty, error}) => {
            const gone = new Set(removedIds().slice(removedBefore));
            // A deletion that has failed puts the contact back.
            const loaded = rows.filter(([id]) => !gone.has(id) || contactOf(id));
            answer(
              isEmpty
                ? {loadState, ...(!error && {isComplete: true})}
                : {loadState, before, loaded, isPartial: Boolean(error)},
              error,
            );
          },
        );
      },
      dispatch,
    );
  },

  markAsRead:
    ({userId}: Who) =>
    (dispatch: Dispatch<Who>) => {
      const contact = contactOf(userId);
      if (contact?.['event-id']) {
        dispatch({userId});
        tellRead(UserEventType.Contact, [[userId, contact]]);
      } else {
        dispatch.end('done');
      }
    },

  /** A known contact changes at once; the member's record, which may be newer, follows. */
  addContact:
    ({contact, userId}: {contact: ServerUserEvent; userId: string}) =>
    (dispatch: Dispatch<NewContact | undefined, ApiError>) => {
      const event = wsUserEventAdapter(contact);
      const known = contactOf(userId)?.['user-details'];
      dispatch.progress(
        known ? {userId, contact: {...event, 'user-details': known}} : {userId, isArriving: true},
      );
      recentMember(userId).then(
        member =>
          dispatch(
            known ? {userId, member} : {userId, contact: {...event, 'user-details': member}},
          ),
        error => dispatch(undefined, axiosErrorAdapter(error)),
      );
    },

  /** The contact goes at once; the action ends with the server's answer. */
  deleteContactEvent: (userId: string) => (dispatch: Dispatch<Who | undefined, ApiError>) => {
    const id = contactOf(userId)?.['event-id'];
    dispatch.progress({userId});
    if (id) {
      const events = api.user(api.userId).events(UserEventType.Contact);
      fromRequest(
        sendAgainIfLost(() => events.delete(id)),
        () => undefined,
      )(dispatch);
    } else {
      dispatch.end('done');
    }
  },

  restoreContact: (failed: FailedDeletion) => (dispatch: Dispatch<FailedDeletion>) =>
    dispatch(failed),

  removeContactFromStore: (who: Who) => (dispatch: Dispatch<Who>) => dispatch(who),

  updateContactChannelMessageId:
    (preview: {userId?: string; channelMessageId?: string}) =>
    (dispatch: Dispatch<{userId?: string; channelMessageId?: string}>) =>
      dispatch(preview),

  /** The last message was paid for. */
  updateContactMessageCost: (who: Who) => (dispatch: Dispatch<Who>) => dispatch(who),

  resetList: () => (dispatch: Dispatch<void>) => dispatch(),
});
