/*
 * Draws a warning icon that opens an action sheet, and passes the choice on to the message store's
 * actions. The message's recipient identifies the chat for the safe mode state and for both
 * actions.
 */
import {Image, type StyleProp, type ViewStyle} from 'react-native';
import {TouchableOpacity} from '@/components/buttons';
import {hitSlop} from '@/core/theme';
import {showActionSheet} from '@/platform/dialogs';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {context} from '@/stores/context';
import type {ChatMessage} from '@/stores/messages/chatMessage';
import {useSafeModeState} from '../../safeMode/useSafeModeState';
import {messageStyles} from '../messageStyles';

/**
 * These are positions in the `options` array below. The sheet reports a choice by its index, so
 * the two orders must stay the same, or a press would run the wrong action.
 */
const [RESEND, DELETE, CANCEL] = [0, 1, 2];

type NotDeliveredButtonProps = {message: ChatMessage; style?: StyleProp<ViewStyle>};

/** Beside a message that has not gone out: sends it again, or takes it off this device. */
export const NotDeliveredButton = ({message, style}: NotDeliveredButtonProps) => {
  const userId = message.recipient;
  const {safeModeEnabled} = useSafeModeState({userId});

  const ask = () =>
    showActionSheet(
      {
        options: [strings['chat-screen-resend'], strings.delete, strings.cancel],
        destructiveIndex: DELETE,
        cancelIndex: CANCEL,
      },
      choice => {
        // Resending takes the whole message and the current safe mode; discarding finds it by its
        // `tag`. Cancel, like any other index, does nothing.
        if (choice === RESEND) {
          context.messages.actions.resendMessage({userId, message, safeModeEnabled});
        } else if (choice === DELETE) {
          context.messages.actions.discardMessage({userId, tag: message.tag});
        }
      },
    );

  return (
    <TouchableOpacity
      accessibilityLabel="Re-send or delete"
      hitSlop={hitSlop}
      style={style}
      onPress={ask}
    >
      <Image source={images.warningIcon()} style={messageStyles.icon} />
    </TouchableOpacity>
  );
};
