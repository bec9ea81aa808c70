import {useRef, useState} from 'react';
import {Redevu, RedevuEvents} from '@/analytics';
import {UserGender} from '@/api/enumerations';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {DisplayPlace} from '@/core/theme';
import {useNavigation} from '@/hooks/navigation';
import {useFlashMessageAction} from '@/hooks/useFlashMessageAction';
import {unlessAccountHidden} from '@/screens/cardActions/unlessAccountHidden';
import {sendLike} from '@/services/likes/sendLike';
import {context} from '@/stores/context';
import type {CardSwipes} from './CardsStack';
import type {Decision} from './usePileMotion';

const isContact = (userId: string) => Boolean(context.contacts.selectors.contacts.get(userId));

const canWriteFreely = (userId: string) =>
  context.user.profile.selectors.gender === UserGender.Female || isContact(userId);

const eventOf = ({isLike, bySwipe}: Decision) => {
  if (isLike) {
    return bySwipe ? RedevuEvents.WantToMeetLikeSwipe : RedevuEvents.WantToMeetLikeClick;
  }
  return bySwipe ? RedevuEvents.WantToMeetDislikeSwipe : RedevuEvents.WantToMeetDislikeClick;
};

/** Who is left in the pile, and what happens to them. Gallery and chat call back at any time. */
export const usePile = (offeredIds: string[]) => {
  const navigation = useNavigation();
  const {goToChatWithFlashMessage} = useFlashMessageAction();
  const [allIds] = useState(() => [...new Set(offeredIds)]);
  const [usersIds, setUsersIds] = useState(allIds);
  const removed = useRef(new Set<string>());

  const removeCard = (userId: string) => {
    if (!removed.current.has(userId)) {
      removed.current.add(userId);
      context.feed.actions.decrementSwipesForUser(userId);
      setUsersIds(ids => ids.filter(id => id !== userId));
    }
  };

  const decide = (decision: Decision) => {
    const {userId} = decision;
    if (decision.isLike) {
      sendLike(userId, {onFailed: () => showSomethingWentWrongAlert()});
    } else {
      context.myLikes.actions.hideUser({userId}, () =>
        context.feed.actions.removeUserFromList({userId}),
      );
    }
    removeCard(userId);
    Redevu.trackEvent(eventOf(decision), {holder_id: userId});
  };

  const openChat = (userId: string) => {
    if (canWriteFreely(userId)) {
      navigation.navigate('Chat', {id: userId, onMessageSent: () => removeCard(userId)});
    } else {
      goToChatWithFlashMessage({userId, name: context.users.selectors.users[userId]?.name});
    }
  };

  const openGallery = (userId: string, swipes: CardSwipes) => {
    if (!navigation.isFocused()) {
      return;
    }
    const {users, userMediaSources} = context.users.store.getState();
    Redevu.trackEvent(RedevuEvents.WantToMeetClickPhoto, {holder_id: userId});
    navigation.navigate('MediaGallery', {
      userId,
      basename: userMediaSources[userId]?.thumbnailMedia?.basename,
      name: users[userId]?.name,
      user: users[userId],
      place: DisplayPlace.WantToMeet,
      isInContacts: isContact(userId),
      customOnLike: swipes.likeWithAnimation,
      customOnDislike: swipes.dislikeWithAnimation,
      onMessageSent: canWriteFreely(userId) ? () => removeCard(userId) : undefined,
    });
  };

  return {
    usersIds,
    maxUsersCount: Math.max(allIds.length, 1),
    onDecision: (decision: Decision) => unlessAccountHidden(() => decide(decision))(),
    onChatButtonPress: (userId: string) => unlessAccountHidden(() => openChat(userId))(),
    onUserTap: openGallery,
  };
};
