import {AppRoutes, NavigationService} from '@/navigation';
import {context} from '@/stores/context';

/** What others may have changed during a long stay in the background. */
export const reloadEvents = () => {
  const id = NavigationService.routeInStackWithName(AppRoutes.Chat)?.params?.id;
  if (id) {
    context.messages.actions.fetchMessages({userId: id});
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
  context.contacts.actions.fetchContacts();
};
