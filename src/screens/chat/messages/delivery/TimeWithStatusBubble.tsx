/*
 * Draws a small bubble with a message's time and, unless the status is null, its delivery ticks.
 * The colour and edge come from the sender's side; `sideOf` takes whether the message is outgoing,
 * hence the negated `isIncoming`. The caller's `style` comes last and so wins over the bubble's
 * own.
 */
import {memo} from 'react';
import {type StyleProp, View, type ViewStyle} from 'react-native';
import type {MessageDeliveryStatus} from '@/api/adapters';
import {Text} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {messageStyles, sideOf} from '../messageStyles';
import {DeliveryStatus} from './DeliveryStatus';

/**
 * An undefined status is not the same as null here: it still draws a single tick, as
 * `DeliveryStatus` does for a status it does not single out.
 */
type TimeWithStatusBubbleProps = {
  isIncoming: boolean;
  messageDisplayDate: string;
  /** Only null leaves the ticks out. */
  deliveryStatus: MessageDeliveryStatus | null | undefined;
  style?: StyleProp<ViewStyle>;
};

/** The time below a picture or a notice. */
export const TimeWithStatusBubble = memo(
  ({isIncoming, messageDisplayDate, deliveryStatus, style}: TimeWithStatusBubbleProps) => (
    <View style={[styles.bubble, sideOf(!isIncoming).colour, sideOf(!isIncoming).edge, style]}>
      <Text style={messageStyles.time}>{messageDisplayDate}</Text>
      {deliveryStatus !== null && <DeliveryStatus status={deliveryStatus} />}
    </View>
  ),
);

const styles = createStyles({
  bubble: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(2),
    paddingHorizontal: scaleSize(8),
    paddingVertical: scaleSize(6),
    borderRadius: scaleSize(9),
  },
});
