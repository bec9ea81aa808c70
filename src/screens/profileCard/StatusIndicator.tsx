import {type StyleProp, View, type ViewStyle} from 'react-native';
import type {User} from '@/api/adapters';
import {LastSeenText} from '@/components/presence/LastSeenText';
import {OnlineIndicator} from '@/components/presence/OnlineIndicator';
import {wasOnlineLately} from '@/components/presence/presence';
import {createStyles, scaleSize} from '@/core/theme';
import {useIsSubscriber} from '@/hooks/tags';

type StatusIndicatorProps = {
  user?: Partial<User>;
  /** Shown in place of the record's time, which still decides whether there is a pill. */
  lastOnline?: string;
  style?: StyleProp<ViewStyle>;
};

/** The presence pill at the top left of a photo. Only subscribers see it. */
export const StatusIndicator = ({user, lastOnline, style}: StatusIndicatorProps) => {
  const isSubscriber = useIsSubscriber();
  if (!isSubscriber || !(user?.isAi || wasOnlineLately(user?.lastOnline))) {
    return null;
  }
  const presence = {lastOnline: lastOnline || user?.lastOnline, isOnline: user?.isAi};
  return (
    <View style={[styles.pill, style]}>
      <OnlineIndicator {...presence} />
      <LastSeenText {...presence} isShort />
    </View>
  );
};

const styles = createStyles({
  pill: {
    position: 'absolute',
    top: scaleSize(20),
    left: scaleSize(18),
    height: scaleSize(24),
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(4),
    paddingHorizontal: scaleSize(7),
    borderRadius: scaleSize(12),
    backgroundColor: '$black5',
    pointerEvents: 'none',
  },
});
