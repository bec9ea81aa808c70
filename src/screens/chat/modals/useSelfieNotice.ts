/*
 * Reports that a popup about a selfie was shown once its screen has focus, and that its button was
 * pressed as the screen closes. Both events carry the same two ids.
 */
import {useNavigation} from '@react-navigation/native';
import {RedevuEvents} from '@/analytics';
import {closeScreen} from '@/components/modals/closeScreen';
import {useOnFocus} from '@/hooks/useOnFocus';
import type {RouteParams} from '@/navigation/routeParams';
import {trackToRedevu} from '../helpers/trackToRedevu';

/** What both popups about a selfie report. Gives the press of their button. */
export const useSelfieNotice = ({userId, messageId, onComplete}: RouteParams['ShowFaceModal']) => {
  const navigation = useNavigation();
  const track = (event: RedevuEvents) => trackToRedevu({event, userId, messageId});
  // `onComplete` is returned, not called: it is the end of the focus, not its start.
  useOnFocus(() => {
    track(RedevuEvents.ChatUserVerifiedPopupShown);
    return onComplete;
  });
  return () => closeScreen(navigation, () => track(RedevuEvents.ChatUserVerifiedPopupClickNext));
};
