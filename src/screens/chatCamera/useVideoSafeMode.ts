import {useEffect, useRef} from 'react';
import {NavigationService} from '@/navigation/NavigationService';
import {SafeModeType, useSafeModeState} from '../chat/safeMode/useSafeModeState';
import type {useSendMessageActions} from '../chat/send/useSendMessageActions';
import {sendVideoTryNotice} from './sendVideoTryNotice';

type Chat = {
  userId: string;
  name: string;
  sendText: ReturnType<typeof useSendMessageActions>['sendText'];
};

type Outcomes = {onSwitchedOff?: () => void; onKeptOn?: () => void};

/** No video goes into a chat whose safe mode is on. */
export const useVideoSafeMode = ({userId, name, sendText}: Chat) => {
  const {safeModeEnabled, safeModeType} = useSafeModeState({userId});
  // It counts as it is when the microphone has been allowed, or the photo made smaller.
  const isOn = useRef(safeModeEnabled);
  useEffect(() => {
    isOn.current = safeModeEnabled;
  }, [safeModeEnabled]);

  /** She is asked to switch it off; he is told that she has to, and so is she. */
  const checkSafeModeForVideo = ({onSwitchedOff, onKeptOn}: Outcomes) => {
    const about = {name, userId, isForVideo: true};
    if (safeModeType === SafeModeType.My) {
      NavigationService.navigate('DisableSafeModeModal', {
        ...about,
        disableSuccessCallback: onSwitchedOff,
        onCloseCallback: onKeptOn,
      });
      return;
    }
    NavigationService.navigate('SafeModeOnModal', {
      ...about,
      type: 'info',
      onCloseCallback: () => {
        sendVideoTryNotice(userId, () =>
          sendText({text: 'Video', isVideoTry: true, safeModeEnabled}),
        );
        onKeptOn?.();
      },
    });
  };

  return {isSafeModeOn: () => isOn.current, checkSafeModeForVideo};
};
