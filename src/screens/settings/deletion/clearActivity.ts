import {api} from '@/api';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {Flux} from '@/core/flux';
import {context} from '@/stores/context';
import {getUserId} from '@/stores/identity/getUserId';
import {untilAnswered} from '@/stores/shared/untilAnswered';

const emptyLists = () => {
  context.likes.actions.resetList();
  context.profileVisitors.actions.resetList();
  context.contacts.actions.resetList();
  context.orvelChat.actions.resetMessages();
  context.messages.actions.reset();
  context.myLikes.actions.reset();
};

/** A chat fetches its messages when it opens. */
const bringListsBack = () => {
  context.myLikes.actions.updateStateWithPersistence();
  untilAnswered(done => context.likes.actions.fetchLikes({omit: 0}, done));
  untilAnswered(done => context.profileVisitors.actions.fetchProfileVisitors({omit: 0}, done));
  untilAnswered(done => context.contacts.actions.fetchContacts(done));
};

/** Likes, visitors and chats leave the phone at once. When the server keeps them, they return. */
export const clearActivity = () => {
  const isSameMember = Flux.shared().followMember();
  const request = api.user(getUserId()).events().clear.orvel.delete();
  emptyLists();
  return request.then(
    () => {
      if (isSameMember()) {
        // Or the next start would show the cards as liked again.
        context.myLikes.actions.storeState();
      }
    },
    () => {
      if (isSameMember()) {
        showSomethingWentWrongAlert();
        bringListsBack();
      }
    },
  );
};
