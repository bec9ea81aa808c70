import {View} from 'react-native';
import {TouchableOpacity} from '@/components/buttons';
import {createStyles, hitSlop, scaleSize} from '@/core/theme';
import {useMediaActionsSheet} from '@/hooks/media/useMediaActionsSheet';

/** The round button with three dots at the corner of a photo. */
export const GalleryItemOptions = ({basename}: {basename: string}) => {
  const {openMediaActionsSheet} = useMediaActionsSheet();
  return (
    <TouchableOpacity
      accessibilityLabel="Photo options"
      hitSlop={hitSlop}
      style={styles.button}
      onPress={() => openMediaActionsSheet(basename)}
    >
      <View style={styles.dot} />
      <View style={styles.dot} />
      <View style={styles.dot} />
    </TouchableOpacity>
  );
};

// Not rounded, as `scaleSize` would do: the dots are too small for it.
const DOT = (scaleSize(24) / 24) * 2.5;

const styles = createStyles({
  button: {
    position: 'absolute',
    top: scaleSize(-8),
    right: scaleSize(-8),
    width: scaleSize(24),
    height: scaleSize(24),
    borderRadius: scaleSize(12),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '$black5',
  },
  dot: {
    width: DOT,
    height: DOT,
    borderRadius: DOT / 2,
    marginHorizontal: DOT / 2,
    backgroundColor: '$white',
  },
});
