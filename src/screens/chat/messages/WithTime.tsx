/*
 * Lays out a message's content, its time bubble and an optional footer in one column. The sender's
 * side and the delivery status are taken from the message. When ticks are not wanted the bubble
 * gets null, because an undefined status would still draw one.
 */
import type {ReactNode} from 'react';
import {View} from 'react-native';
import {createStyles, scaleSize} from '@/core/theme';
import {TimeWithStatusBubble} from './delivery/TimeWithStatusBubble';
import type {MessageViewProps} from './messageViewProps';

type WithTimeProps = MessageViewProps & {children: ReactNode; footer?: ReactNode};

/** A picture or a notice above the bubble with its time. */
export const WithTime = ({
  message,
  messageDisplayDate,
  showDeliveryStatus,
  style,
  children,
  footer,
}: WithTimeProps) => (
  <View style={[styles.column, style]}>
    {children}
    <TimeWithStatusBubble
      isIncoming={!message.outgoing}
      messageDisplayDate={messageDisplayDate}
      deliveryStatus={showDeliveryStatus ? message.deliveryStatus : null}
    />
    {footer}
  </View>
);

const styles = createStyles({column: {flexShrink: 1, gap: scaleSize(6)}});
