import type {StyleProp, TextStyle} from 'react-native';
import {createStyles, scaleSize} from '@/core/theme';
import {LabelText} from '../texts';
import {longLastSeen, type Presence, shortLastSeen, timeAway} from './presence';

type LastSeenTextProps = Presence & {
  /** Small and white, for tight places. */
  isShort?: boolean;
  style?: StyleProp<TextStyle>;
};

/** When a member was last online, in words. */
export const LastSeenText = ({lastOnline, isOnline, isShort = false, style}: LastSeenTextProps) => {
  const away = timeAway({lastOnline, isOnline});
  if (away === undefined) {
    return null;
  }
  const text = isShort ? shortLastSeen(away) : longLastSeen(away);
  return text ? (
    <LabelText size="small" text={text} style={[isShort && styles.short, style]} />
  ) : null;
};

const styles = createStyles({
  short: {color: '$white', fontSize: scaleSize(10), lineHeight: scaleSize(15)},
});
