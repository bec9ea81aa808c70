/*
 * Gives the waiting screen its trackers. Showing, closing and opening the rules are reported under
 * one of two sets of events, chosen by whether the member is in the game.
 */
import {Redevu, RedevuEvents} from '@/analytics';

/**
 * Both sets need the same keys, since the trackers read them without knowing which set was chosen.
 */
const IN_THE_GAME = {
  show: RedevuEvents.LotteryMoreFriendsShowpage,
  close: RedevuEvents.LotteryMoreFriendsClickBack,
  rules: RedevuEvents.LotteryMoreFriendsClickShowRules,
};

const NOT_IN_THE_GAME = {
  show: RedevuEvents.LotteryNoLikesShowpage,
  close: RedevuEvents.LotteryNoLikesClickBack,
  rules: RedevuEvents.LotteryNoLikesClickRules,
};

export const useAnalytics = (isAvailable: boolean) => {
  const events = isAvailable ? IN_THE_GAME : NOT_IN_THE_GAME;
  // A new object on each render: its functions are no stable dependencies for an effect.
  return {
    trackShowPage: () => Redevu.trackEvent(events.show),
    trackClose: () => Redevu.trackEvent(events.close),
    trackOpenRules: () => Redevu.trackEvent(events.rules),
    // The trackers from here on belong to one box each, so they need no choice.
    trackInviteFriends: () => Redevu.trackEvent(RedevuEvents.LotteryMoreFriendsClickInviteFriends),
    trackShowInvitedFriends: () =>
      Redevu.trackEvent(RedevuEvents.LotteryMoreFriendsClickShowFriends),
    trackSendLikes: () => Redevu.trackEvent(RedevuEvents.LotteryNoLikesClickSendLikes),
  };
};
