/*
 * Shows the two modes side by side, the current one bright and the other faded. It holds no mode
 * of its own: a press calls toggleMode, and the new mode comes back as a prop.
 */
import {View} from 'react-native';
import {TouchableOpacity} from '@/components/buttons';
import {Text} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {strings} from '@/resources/strings';

type ModeSelectorProps = {isVideoMode: boolean; toggleMode: () => void};

export const ModeSelector = ({isVideoMode, toggleMode}: ModeSelectorProps) => {
  // The current mode is disabled, because toggleMode takes no target and a press on it would
  // switch away.
  const mode = (text: string, isCurrent: boolean) => (
    <TouchableOpacity
      activeOpacity={0.8}
      disabled={isCurrent}
      aria-selected={isCurrent}
      hitSlop={{top: 12, bottom: 12}}
      onPress={toggleMode}
    >
      <Text style={[styles.label, !isCurrent && styles.other]}>{text}</Text>
    </TouchableOpacity>
  );
  // It keeps the current mode in the middle, under the shutter.
  const counterweight = (
    <Text aria-hidden style={[styles.label, styles.unseen]}>
      {strings.video}
    </Text>
  );
  // In photo mode the row is unseen, photo, video; in video mode it is photo, video, unseen. The
  // current one is second of three both times.
  return (
    <View style={styles.row}>
      {!isVideoMode && counterweight}
      {mode(strings.photo, !isVideoMode)}
      {mode(strings.video, isVideoMode)}
      {isVideoMode && counterweight}
    </View>
  );
};

const styles = createStyles({
  row: {flexDirection: 'row', alignItems: 'center', gap: scaleSize(15)},
  label: {fontFamily: '$brandFontFamily', fontSize: scaleSize(16), color: '$white'},
  other: {opacity: 0.4},
  unseen: {opacity: 0},
});
