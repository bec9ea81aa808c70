import {context} from '@/stores/context';

/** What others may have changed during a long stay in the background. */
export const reloadEvents = () => {
  // messages: fetchMessages of the open chat (AppRoutes.Chat, its `id`)
  // profileVisitors: fetchProfileVisitors
  // user.tags: fetchUserTags with `reload`, fetchUserVerificationTag
  // likes: fetchLikes
  context.shop.actions.fetchVozizBalance();
};
