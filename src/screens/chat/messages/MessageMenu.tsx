import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {Gesture, GestureDetector} from 'react-native-gesture-handler';
import {RedevuEvents} from '@/analytics';
import {MessageType} from '@/api/adapters';
import {selectedMessageState} from '@/core/state';
import {removeTextInBrackets} from '@/core/utilities/textMarkup';
import {triggerHapticFeedback} from '@/core/utilities/triggerHapticFeedback';
import {ContextMenu} from '@/platform/contextMenu';
import {isAndroid} from '@/platform/device';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {type ChatMessage, isUndelivered} from '@/stores/messages/chatMessage';
import {copyMessage, deleteMessage, editMessage, trackMenu} from '../messageActions';
import {bubbleRadius, messageStyles} from './messageStyles';

const FARTHEST_DRIFT = 50;
/** A tap that goes farther is the beginning of a scroll. */
const FARTHEST_TAP = 10;

type MessageMenuProps = {
  message: ChatMessage;
  children: ReactNode;
  /** What a screen reader says for a picture. */
  label?: string;
  deleteDisabled?: boolean;
  /** Copies the text without its bracketed parts. */
  shouldCleanText?: boolean;
  onSingleTap?: () => void;
};

/**
 * Copy, edit and delete behind a long press. On Android it selects the message and the header offers
 * them; elsewhere the system's menu opens.
 */
export const MessageMenu = (props: MessageMenuProps) => {
  const {message, children, label, deleteDisabled, shouldCleanText, onSingleTap} = props;
  const isCopyAvailable = message.type === MessageType.Text && message.content !== '';
  // What was never delivered is sent again instead.
  const isEditAvailable = isCopyAvailable && message.outgoing && !isUndelivered(message);
  const isDeleteAvailable = !deleteDisabled;

  const trackShown = () => trackMenu(RedevuEvents.ChatMessageLongTapMenuShown, message);
  const select = () => {
    triggerHapticFeedback();
    selectedMessageState.setState({message, isCopyAvailable, isEditAvailable, isDeleteAvailable});
    trackShown();
  };
  const tap = Gesture.Tap()
    .enabled(Boolean(onSingleTap))
    .maxDistance(FARTHEST_TAP)
    .runOnJS(true)
    .onStart(() => onSingleTap?.());
  const gesture = isAndroid
    ? Gesture.Exclusive(
        Gesture.LongPress().maxDistance(FARTHEST_DRIFT).runOnJS(true).onStart(select),
        tap,
      )
    : tap;

  const content = (
    <GestureDetector gesture={gesture} touchAction="pan-y">
      <View collapsable={false} style={messageStyles.shrinking}>
        {children}
        {/* Apart from the picture: a browser makes a view anew when it becomes a button. */}
        {label && (
          <View
            accessible
            role={onSingleTap ? 'button' : 'img'}
            aria-label={label}
            style={StyleSheet.absoluteFill}
          />
        )}
      </View>
    </GestureDetector>
  );
  if (isAndroid) {
    return content;
  }

  const items = [
    isCopyAvailable && {
      title: strings.copy,
      icon: images.menuCopyIcon(),
      onSelect: () =>
        copyMessage(message, shouldCleanText ? removeTextInBrackets(message.content) : undefined),
    },
    isEditAvailable && {
      title: strings.edit,
      icon: images.menuEditIcon(),
      onSelect: () => editMessage(message),
    },
    isDeleteAvailable && {
      title: strings.delete,
      icon: images.menuDeleteIcon(),
      onSelect: () => deleteMessage(message),
    },
  ].filter(item => item !== false);
  return (
    <ContextMenu
      items={items}
      cornerRadius={bubbleRadius}
      style={messageStyles.shrinking}
      onOpen={trackShown}
    >
      {content}
    </ContextMenu>
  );
};
