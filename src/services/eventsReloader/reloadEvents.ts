import {AppRoutes, NavigationService} from '@/navigation';
import {context} from '@/stores/context';
import {untilAnswered} from '@/stores/shared/untilAnswered';

const openChatId = () => NavigationService.routeInStackWithName(AppRoutes.Chat)?.params?.id;

const reloadChat = (userId: string) => {
  const {actions, selectors} = context.messages;
  const isNeeded = () => openChatId() === userId;
  untilAnswered(done => actions.fetchMessages({userId}, done), {name: 'open chat', isNeeded});
  // Some chats have none, and until it is known the chat itself asks for it.
  if (selectors.getConversation(userId)?.safeModeEnabled !== undefined) {
    untilAnswered(done => actions.getSafeModeState({userId}, done), {name: 'safe mode', isNeeded});
  }
};

/** What others may have changed during a long stay in the background. */
export const reloadEvents = () => {
  const chatId = openChatId();
  if (chatId) {
    reloadChat(chatId);
  }
  context.profileVisitors.actions.fetchProfileVisitors({omit: 0});
  context.user.tags.actions.fetchUserTags({reload: true});
  context.user.tags.actions.fetchUserVerificationTag();
  context.likes.actions.fetchLikes({omit: 0});
  context.shop.actions.fetchVozizBalance();
  if (context.benefits.store.getState().dailyDropHistoryTime > 0) {
    // A draw may end late, and the result that was read before is yesterday's.
    context.benefits.actions.fetchDailyDropHistory();
  }
};

/** Short of a restart, only events tell the list of chats what is new. */
export const reloadAfterGap = () => {
  reloadEvents();
  untilAnswered(done => context.contacts.actions.fetchContacts(done), {name: 'chats'});
};
