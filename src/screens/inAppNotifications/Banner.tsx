/*
 * Places an animated card at the top of the screen and fills it with the content that fits the
 * notification's type. `useBannerCourse` supplies the progress, the shown flag, `show` and `hide`;
 * the content calls `show` once it is ready, and an upward swipe calls `hide`, as the content may
 * too. While the flag is false the card is mounted, so that its content can load, but takes no
 * touches.
 */
import type {ReactElement} from 'react';
import {Animated, PanResponder, StyleSheet, View} from 'react-native';
import {Blur} from '@/components/Blur';
import {createStyles, scaleSize, topInset} from '@/core/theme';
import {
  type InAppNotification,
  NotificationType,
} from '@/services/inAppNotifications/inAppNotification';
import type {NotificationEntry} from '@/services/inAppNotifications/LocalNotificationsModel';
import {CopyInApp} from './contents/CopyInApp';
import type {ContentProps} from './contents/contentProps';
import {LikeInApp} from './contents/LikeInApp';
import {UnansweredMessagePopup} from './contents/UnansweredMessagePopup';
import {UserOnlinePopup} from './contents/UserOnlinePopup';
import {useBannerCourse} from './useBannerCourse';

const inAppHeight = scaleSize(80);
const inAppSmallHeight = scaleSize(50);
/**
 * Not scaled, and counted from below the top inset, which `layer` adds as a margin.
 */
const SHOWN_TOP = 52;
const SWIPE = 12;

type BannerContentProps = ContentProps & {notification: InAppNotification};

/** The return type makes every kind of banner have a content. */
const Content = ({notification, ...props}: BannerContentProps): ReactElement => {
  switch (notification.type) {
    case NotificationType.UnansweredMessage:
      return <UnansweredMessagePopup notification={notification.payload} {...props} />;
    case NotificationType.UserOnline:
      return (
        <UserOnlinePopup id={String(notification.payload['online-user-id'] ?? '')} {...props} />
      );
    case NotificationType.Like:
      return <LikeInApp id={notification.payload.userId} {...props} />;
    case NotificationType.Copy:
      return <CopyInApp {...props} />;
  }
};

/** The first stretch upwards counts, so the finger need not be followed any further. */
const onSwipeUp = (onSwipe: () => void) =>
  PanResponder.create({
    // Takes touches that no touchable inside claims, such as those in the strip below the card.
    onStartShouldSetPanResponder: () => true,
    // Beyond 6 points upwards the card takes the gesture away from the touchable inside it; a
    // smaller tremble remains a tap.
    onMoveShouldSetPanResponderCapture: (_, {dy}) => dy < -SWIPE / 2,
    // The way up must exceed 12 points and the way sideways: 20 up with 15 aside counts, 20 up
    // with 25 aside does not. Further moves of the same finger can pass again, so `onSwipe` must
    // bear repeated calls.
    onPanResponderMove: (_, {dx, dy}) => dy < -SWIPE && -dy > Math.abs(dx) && onSwipe(),
  }).panHandlers;

type BannerProps = {entry: NotificationEntry; onDismiss: (entry: NotificationEntry) => void};

/** The dark card at the top of the screen. */
export const Banner = ({entry, onDismiss}: BannerProps) => {
  const {progress, isShown, show, hide} = useBannerCourse(entry, onDismiss);
  const height = entry.payload.type === NotificationType.Copy ? inAppSmallHeight : inAppHeight;
  // For a height of 80, `top` runs from -80 to 52. At 0 the card's lower edge is level with the
  // top inset, and the opacity, driven by the same value, is 0 as well.
  const top = progress.interpolate({inputRange: [0, 1], outputRange: [-height, SHOWN_TOP]});
  return (
    <Animated.View
      testID="banner"
      aria-hidden={!isShown}
      aria-live="polite"
      pointerEvents={isShown ? 'auto' : 'none'}
      style={[styles.layer, {top, opacity: progress}]}
      {...onSwipeUp(hide)}
    >
      <View style={[styles.card, {height}]}>
        <Blur type="dark" amount={20} style={StyleSheet.absoluteFill} />
        <Content notification={entry.payload} onReadyForDisplay={show} hide={hide} />
      </View>
    </Animated.View>
  );
};
Banner.displayName = 'popup-notification';

const styles = createStyles({
  // A swipe may also begin a little below the card.
  layer: {position: 'absolute', left: 0, right: 0, marginTop: topInset, paddingBottom: 30},
  card: {
    marginHorizontal: scaleSize(14),
    borderRadius: scaleSize(16),
    overflow: 'hidden',
    // White texts stay readable over a white list, also where nothing can be blurred.
    backgroundColor: '$black5',
  },
});
