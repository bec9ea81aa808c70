import {NavigationService} from '@/navigation/NavigationService';
import {AppRoutes} from '@/navigation/routes';
import {context} from '@/stores/context';

/** What others may have changed during a long stay in the background. */
export const reloadEvents = () => {
  const {id: userId} = (NavigationService.routeInStackWithName(AppRoutes.Chat)?.params ?? {}) as {
    id?: string;
  };
  if (userId) {
    context.messages.actions.fetchMessages({userId});
  }
  context.profileVisitors.actions.fetchProfileVisitors({omit: 0});
  // user.tags: fetchUserTags with `reload`, fetchUserVerificationTag
  context.likes.actions.fetchLikes({omit: 0});
  context.shop.actions.fetchVozizBalance();
};
