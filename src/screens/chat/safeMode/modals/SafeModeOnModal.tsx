/*
 * Says that the other member's safe mode is on, either as an answer to a question or as the reason
 * why a message was stopped. A video adds a paragraph and, if the user is known, the reports of
 * showing and press. The callbacks of the route belong to the end of the focus, so the button only
 * has to close the screen.
 */
import {RedevuEvents} from '@/analytics';
import {closeScreen} from '@/components/modals/closeScreen';
import {useOnFocus} from '@/hooks/useOnFocus';
import type {ScreenProps} from '@/navigation/types';
import {strings} from '@/resources/strings';
import {trackToRedevu} from '../../helpers/trackToRedevu';
import {SafeModeOnModalType} from '../SafeModeOnModalType';
import {SafeModeCard} from './SafeModeCard';

const INFO = 'safe-mode-on-modal-info-subtitle';

/** Tells the member who cannot switch safe mode off that it is on. */
export const SafeModeOnModal = ({route, navigation}: ScreenProps<'SafeModeOnModal'>) => {
  // The route may be opened without any params, which gives the plain information.
  const {type = SafeModeOnModalType.Info, name = '', userId, isForVideo} = route.params ?? {};
  // `explainSafeMode` passes neither `isForVideo` nor `userId`, so a showing that comes from there
  // is not reported.
  const track = (event: RedevuEvents) => isForVideo && userId && trackToRedevu({event, userId});
  useOnFocus(() => {
    track(RedevuEvents.ChatSafeModeOnNoticeShown);
    return () => {
      route.params?.onComplete?.();
      route.params?.onCloseCallback?.();
    };
  });

  const info = isForVideo ? strings[`${INFO}-for-video-1`] : strings[INFO];
  // The type decides the first paragraph, the video adds a second. A warning for a video thus has
  // the warning's text followed by `-for-video-2`, and `-for-video-1` is not used.
  const texts = [
    type === SafeModeOnModalType.Info ? info : strings['safe-mode-on-modal-warning-subtitle'],
    ...(isForVideo ? [strings[`${INFO}-for-video-2`]] : []),
  ];
  return (
    <SafeModeCard
      title={strings['safe-mode-on-modal-title']}
      texts={texts.map(text => strings.formatString(text, name))}
      buttonTitle={strings['safe-mode-on-modal-button']}
      onPress={() =>
        closeScreen(navigation, () => track(RedevuEvents.ChatSafeModeOnNoticeClickNext))
      }
    />
  );
};
