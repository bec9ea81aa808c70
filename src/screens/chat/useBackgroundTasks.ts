import {useFocusEffect} from '@react-navigation/native';
import {useCallback, useEffect, useRef} from 'react';
import type {Subscription} from 'rxjs';
import {Redevu, RedevuEvents} from '@/analytics';
import {useOnFocus} from '@/hooks/useOnFocus';
import {NavigationService} from '@/navigation/NavigationService';
import type {RouteName} from '@/navigation/routes';
import {type ChatToOpen, openChat} from './openChat';

/** What a chat opens over itself: under these it is still open. */
const OVERLAYS = new Set<RouteName | ''>([
  'AIUserDescriptionModal',
  'AIUserMessageModal',
  'BuyPremium',
  'BuyVoziz',
  'DisableAndSendSafeModeModal',
  'DisableSafeModeModal',
  'FlashMessageDescriptionModal',
  'LastFreeMessageModal',
  'MediaGallery',
  'PersonalOffer',
  'SafeModeOnModal',
  'SelfieCamera',
  'SelfieVerifiedModal',
  'ShowFaceModal',
  'UnhideAccountModal',
  'ViewPhoto',
  'ViewProfileModal',
  'ViewVideo',
  'WaitForAnswerModal',
]);

/** Keeps the chat open from its focus until the member really leaves it. */
export const useBackgroundTasks = (chat: ChatToOpen) => {
  const {userId, isAIUser, isOrvelChatUser, shouldMakeSafeModeRequest} = chat;
  const stay = useRef<Subscription>(undefined);

  useFocusEffect(
    useCallback(() => {
      if (!stay.current || stay.current.closed) {
        stay.current = openChat({userId, isAIUser, isOrvelChatUser, shouldMakeSafeModeRequest});
      }
      return () => {
        if (!OVERLAYS.has(NavigationService.getLastRoute())) {
          stay.current?.unsubscribe();
        }
      };
    }, [userId, isAIUser, isOrvelChatUser, shouldMakeSafeModeRequest]),
  );
  // A chat that is closed from under an overlay has lost its focus before.
  useEffect(() => () => stay.current?.unsubscribe(), []);

  useOnFocus(() => {
    Redevu.trackEvent(RedevuEvents.ChatShowPage, {Holder_id: userId});
  });
};
