import {Redevu, RedevuEvents} from '@/analytics';

const track = (event: RedevuEvents) => () => Redevu.trackEvent(event);

const trackVerifiedPress = track(RedevuEvents.LotteryDelayedLaunchInviteListClickVerifiedUser);

const NO_FRIENDS = {
  trackShowPage: track(RedevuEvents.LotteryNoFriendsShowPage),
  trackClose: track(RedevuEvents.LotteryNoFriendsClickBack),
  trackOpenRules: track(RedevuEvents.LotteryNoFriendsClickRules),
  trackInviteFriends: track(RedevuEvents.LotteryNoFriendsClickInvite),
  trackVerifiedPress,
};

const WITH_FRIENDS: typeof NO_FRIENDS = {
  trackShowPage: track(RedevuEvents.LotteryDelayedLaunchInviteListShowPage),
  trackClose: track(RedevuEvents.LotteryDelayedLaunchInviteListClickBack),
  trackOpenRules: track(RedevuEvents.LotteryDelayedLaunchInviteListClickRules),
  trackInviteFriends: track(RedevuEvents.LotteryDelayedLaunchInviteListClickInvite),
  trackVerifiedPress,
};

/** The home screen's events, which are named after the layout that shows. */
export const useAnalytics = ({isNoFriends}: {isNoFriends: boolean}) =>
  isNoFriends ? NO_FRIENDS : WITH_FRIENDS;
