/*
 * Asks her to confirm the end of safe mode, and reports the showing and the presses if a video is
 * the reason. The route's flags pick a set that holds a text and three events; without a set the
 * text is a plain one and nothing is reported. `useSwitchOff` calls the route's callbacks and runs
 * the tracking of a press only if that press acts.
 */
import {useEffect} from 'react';
import {RedevuEvents} from '@/analytics';
import {useIsWhiteListing} from '@/hooks/member';
import type {ScreenProps} from '@/navigation/types';
import {strings} from '@/resources/strings';
import {trackToRedevu} from '../../helpers/trackToRedevu';
import {KeepOnButton} from './KeepOnButton';
import {SafeModeCard} from './SafeModeCard';
import {useSwitchOff} from './useSwitchOff';

/**
 * `as const` keeps `text` a literal key, as the lookup in `strings` needs.
 */
const SENDING = {
  text: 'safe-mode-modal-subtitle-for-video',
  shown: RedevuEvents.ChatDisablingSafeModeWhileSendVideoShown,
  disable: RedevuEvents.ChatDisablingSafeModeWhileSendVideoClickDisable,
  keepOn: RedevuEvents.ChatDisablingSafeModeWhileSendVideoClickKeepOn,
} as const;

const RECEIVING = {
  text: 'safe-mode-modal-subtitle-for-video-try',
  shown: RedevuEvents.ChatDisablingSafeModeWhileReceiveVideoShown,
  disable: RedevuEvents.ChatDisablingSafeModeWhileReceiveVideoClickDisable,
  keepOn: RedevuEvents.ChatDisablingSafeModeWhileReceiveVideoClickKeepOn,
} as const;

const track = (event: RedevuEvents | undefined, userId: string) => {
  if (event) {
    trackToRedevu({event, userId});
  }
};

/** She asks to end her safe mode: by itself, to send a video or to receive one. */
export const DisableSafeModeModal = ({route}: ScreenProps<'DisableSafeModeModal'>) => {
  const {name = '', userId, isForVideo, isForVideoTry} = route.params;
  // If both flags are set, sending wins.
  const video = isForVideo ? SENDING : isForVideoTry ? RECEIVING : undefined;
  const isWhiteListing = useIsWhiteListing();
  // A failed switch-off closes this modal too and counts as kept, so `onCloseCallback` runs.
  const {switchOff, keepOn, isSwitching} = useSwitchOff({
    userId,
    onSwitchedOff: route.params.disableSuccessCallback,
    onKept: route.params.onCloseCallback,
    closesAtFailure: true,
  });
  // `video` is a constant of this module or undefined, so its identity is stable and a render
  // caused by `isSwitching` does not report the showing again.
  useEffect(() => track(video?.shown, userId), [video, userId]);

  // Used only without a video: a white-listed member who is sending one gets the text of
  // `SENDING`.
  const plain = isWhiteListing
    ? 'safe-mode-modal-subtitle-white-listing'
    : 'safe-mode-modal-subtitle';
  return (
    <SafeModeCard
      title={strings['safe-mode-modal-title']}
      texts={[
        strings.formatString(strings[video?.text ?? plain], name),
        ...(video ? [strings['safe-mode-modal-subtitle-for-video-2']] : []),
      ]}
      buttonTitle={strings['safe-mode-modal-disable']}
      isBusy={isSwitching}
      onPress={() => switchOff(() => track(video?.disable, userId))}
    >
      <KeepOnButton
        disabled={isSwitching}
        onPress={() => keepOn(() => track(video?.keepOn, userId))}
      />
    </SafeModeCard>
  );
};
