import {type StyleProp, View, type ViewStyle} from 'react-native';
import {createStyles, scaleSize} from '@/core/theme';
import {dotLevel, type Presence, timeAway} from './presence';

type OnlineIndicatorProps = Presence & {
  /** In a white disc, to stand on an avatar. */
  withBorder?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** A dot that empties as the member stays away, and is gone after a week. */
export const OnlineIndicator = ({
  lastOnline,
  isOnline,
  withBorder = false,
  style,
}: OnlineIndicatorProps) => {
  const away = timeAway({lastOnline, isOnline});
  const level = away === undefined ? undefined : dotLevel(away);
  if (!level) {
    return null;
  }
  return (
    <View testID={`presence-${level}`} style={[withBorder && styles.disc, style]}>
      <View style={[styles.dot, styles[level]]} />
    </View>
  );
};

const round = (size: number) => ({width: size, height: size, borderRadius: size / 2});

const styles = createStyles({
  disc: {
    ...round(scaleSize(14)),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '$white',
  },
  dot: {...round(scaleSize(10)), borderWidth: scaleSize(2), borderColor: '$gossip'},
  full: {backgroundColor: '$gossip'},
  half: {backgroundColor: '$gossip5'},
  empty: {},
});
