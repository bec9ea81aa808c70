import {useEffect, useRef} from 'react';
import {api} from '@/api';
import {MessageType} from '@/api/adapters';
import {logFailure} from '@/core/guard';
import {useEffectEvent} from '@/hooks/useEffectEvent';
import {useStore} from '@/hooks/useStore';
import {NavigationService} from '@/navigation/NavigationService';
import {context} from '@/stores/context';
import {messageAt} from '@/stores/messages/conversation';
import {SafeModeType} from './useSafeModeState';

type Chat = {
  userId: string;
  name?: string;
  isFromPush?: boolean;
  safeModeEnabled: boolean;
  safeModeType: SafeModeType;
};

/** A push about a video that safe mode held back leads to its chat, which then says so once. */
export const useVideoTryPrompt = (chat: Chat) => {
  const {userId, name, isFromPush, safeModeEnabled, safeModeType} = chat;
  const isHeldBack = useStore(context.messages.store, ({users}) => {
    const conversation = users[userId];
    // Here the server must have said so: the push may be older than the switch-off.
    return (
      conversation?.safeModeEnabled && messageAt(conversation, 0)?.type === MessageType.VideoTry
    );
  });
  const wasShown = useRef(false);

  const show = useEffectEvent(() => {
    if (safeModeType === SafeModeType.Companion) {
      NavigationService.navigate('SafeModeOnModal', {type: 'info', name, userId, isForVideo: true});
      return;
    }
    NavigationService.navigate('DisableSafeModeModal', {
      name,
      userId,
      isForVideoTry: true,
      disableSuccessCallback: () => {
        api.notifications
          .safeMode(api.userId, userId)
          .disabled.post()
          .catch(logFailure('Telling that safe mode is off'));
      },
    });
  });

  const isDue = isFromPush && safeModeEnabled && isHeldBack;
  useEffect(() => {
    if (isDue && !wasShown.current) {
      wasShown.current = true;
      show();
    }
  }, [isDue]);
};
