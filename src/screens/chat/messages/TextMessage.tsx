import {memo} from 'react';
import {View} from 'react-native';
import {Text} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {removeTextInBrackets} from '@/core/utilities/textMarkup';
import {isIOS} from '@/platform/device';
import {strings} from '@/resources/strings';
import {referenceText} from '../../chats/row/previewText';
import {DeliveryStatus} from './delivery/DeliveryStatus';
import {MessageMenu} from './MessageMenu';
import {bubbleRadius, messageStyles, sideOf} from './messageStyles';
import type {MessageViewProps} from './messageViewProps';

/** A text, and every kind of message that has no view of its own. */
export const TextMessage = memo((props: MessageViewProps) => {
  const {message, messageDisplayDate, showDeliveryStatus, style, isAIUser, isFirstMessage} = props;
  const {content, outgoing, meta} = message;
  const isEdited = Boolean(meta.edited) && !meta.deletedBy;
  const shouldCleanText = isAIUser && !outgoing;
  // A gift comes without a text, and is named as in the list of chats.
  const text = content || referenceText(meta.reference) || '';
  return (
    <MessageMenu
      message={message}
      shouldCleanText={shouldCleanText}
      deleteDisabled={isFirstMessage}
    >
      <View
        style={[
          styles.bubble,
          sideOf(outgoing).colour,
          (showDeliveryStatus || isEdited) && styles.withStatus,
          style,
        ]}
      >
        <Text style={messageStyles.text}>
          {shouldCleanText ? removeTextInBrackets(text) : text}
        </Text>
        <View style={styles.timeRow}>
          <Text style={messageStyles.time}>
            {isEdited ? `${strings.edited} ${messageDisplayDate}` : messageDisplayDate}
          </Text>
          {showDeliveryStatus && <DeliveryStatus status={message.deliveryStatus} />}
        </View>
      </View>
    </MessageMenu>
  );
});

/** A word in place of a picture that cannot be shown. */
export const PlaceholderMessage = ({word, ...props}: MessageViewProps & {word: string}) => (
  <TextMessage
    {...props}
    message={{...props.message, content: word}}
    isAIUser={false}
    isFirstMessage={false}
  />
);

const styles = createStyles({
  bubble: {
    minWidth: scaleSize(isIOS ? 68 : 78),
    paddingLeft: scaleSize(12),
    paddingRight: scaleSize(9),
    paddingTop: scaleSize(8),
    paddingBottom: scaleSize(2),
    borderRadius: bubbleRadius,
  },
  withStatus: {minWidth: scaleSize(90)},
  // In the flow, so that a time which is longer than the text widens the bubble.
  timeRow: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-end',
    gap: 2,
    height: scaleSize(24),
    marginTop: -scaleSize(4),
  },
});
