/*
 * Fills the chats tab when it has no rows. Access and likes choose one entry of WAYS_ON, and that
 * entry supplies the text, the button and where the button leads. The member's white-listing
 * changes the picture and nothing else.
 */
import {useEffect} from 'react';
import {Redevu, RedevuEvents} from '@/analytics';
import {useIsWaitingListBlocked} from '@/hooks/access';
import {useIsWhiteListing} from '@/hooks/member';
import {useStore} from '@/hooks/useStore';
import {NavigationService} from '@/navigation/NavigationService';
import {Resources} from '@/resources';
import {EmptyTab} from '@/screens/memberRows/placeholders/EmptyTab';
import {context} from '@/stores/context';

/**
 * Shared by the two ways that are open to a member who is not blocked; it opens the tab and then
 * tracks the click.
 */
const explore = (tab: 'LikesTab' | 'FeedTab') => {
  NavigationService.navigate(tab, {});
  Redevu.trackEvent(RedevuEvents.ChatEmptyOutputClickNext);
};

/**
 * `as const` keeps the string keys literal, so that looking them up in `strings` stays typed.
 */
const WAYS_ON = {
  blocked: {
    text: 'nothing-here-try-feed',
    button: 'start-mingling',
    go: () => NavigationService.navigate('FeedTab', {screen: 'Feed'}),
  },
  liked: {
    text: 'my-chats-screen-no-messages-have-likes',
    button: 'my-chats-screen-no-messages-have-likes-button',
    go: () => explore('LikesTab'),
  },
  notLiked: {
    text: 'my-chats-screen-no-messages-no-likes',
    button: 'my-chats-screen-no-messages-no-likes-button',
    go: () => explore('FeedTab'),
  },
} as const;

const PICTURE = {width: 305, height: 287, above: 102, below: 24};

/** Leads a member without chats to where one may begin. */
export const EmptyListPlaceholder = () => {
  const {strings, images} = Resources;
  const isBlocked = useIsWaitingListBlocked();
  const isWhiteListing = useIsWhiteListing();
  const isLiked = useStore(context.likes.store, state => state.likesIds.length > 0);
  // Being blocked outranks likes: a blocked member with three likes still gets the way to the
  // feed.
  const {text, button, go} = WAYS_ON[isBlocked ? 'blocked' : isLiked ? 'liked' : 'notLiked'];

  // The empty dependency list tracks the placeholder once per mounting, not again when likes
  // arrive and change its text.
  useEffect(() => Redevu.trackEvent(RedevuEvents.ChatEmptyOutputShowPage), []);

  return (
    <EmptyTab
      picture={isWhiteListing ? images.chatsNoResultWhiteListing() : images.chatsNoResult()}
      pictureBox={PICTURE}
      text={strings[text]}
      button={strings[button]}
      onPress={go}
    />
  );
};
