/*
 * Turns a delivery status into a tick image with a matching label for screen readers. The two
 * flags below choose the picture, its tint and its size together.
 */
import {memo} from 'react';
import {Image, type StyleProp, View, type ViewStyle} from 'react-native';
import {MessageDeliveryStatus} from '@/api/adapters';
import {appTheme, createStyles} from '@/core/theme';
import {images} from '@/resources/images';

type DeliveryStatusProps = {status?: MessageDeliveryStatus; style?: StyleProp<ViewStyle>};

/** One tick for a message that is sent, two when it is delivered, two black ones when it is seen. */
export const DeliveryStatus = memo(({status, style}: DeliveryStatusProps) => {
  const isSeen = status === MessageDeliveryStatus.Seen;
  // Seen implies arrival: Seen gives two black ticks, Delivered two untinted ones. Any other
  // status, undefined included, falls back to the single tick and "Sent", so callers decide
  // beforehand whether ticks belong there.
  const hasArrived = isSeen || status === MessageDeliveryStatus.Delivered;
  return (
    <View
      accessible
      accessibilityRole="image"
      accessibilityLabel={isSeen ? 'Seen' : hasArrived ? 'Delivered' : 'Sent'}
      style={style}
    >
      <Image
        source={hasArrived ? images.deliveryStatusDelivered() : images.deliveryStatusSent()}
        tintColor={isSeen ? appTheme.$black : undefined}
        style={hasArrived ? styles.twoTicks : styles.oneTick}
      />
    </View>
  );
});

const styles = createStyles({oneTick: {width: 10, height: 9}, twoTicks: {width: 14, height: 9}});
