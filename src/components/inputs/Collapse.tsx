import {type ReactNode, useState} from 'react';
import {Image, TouchableOpacity, View} from 'react-native';
import {LabelText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {Resources} from '@/resources';

/** A card whose content opens and closes with a press anywhere on it. */
export const Collapse = ({label, children}: {label: string; children?: ReactNode}) => {
  const [isOpen, setOpen] = useState(false);
  const toggle = () => setOpen(!isOpen);
  return (
    <TouchableOpacity accessible={false} activeOpacity={1} style={styles.card} onPress={toggle}>
      <TouchableOpacity
        accessibilityRole="button"
        aria-expanded={isOpen}
        style={styles.header}
        onPress={toggle}
      >
        <LabelText text={label} style={styles.label} />
        <Image
          source={Resources.images.arrowBottom()}
          style={[styles.arrow, isOpen && styles.arrowUp]}
        />
      </TouchableOpacity>
      <View style={!isOpen && styles.closed}>
        <View style={styles.spacer} />
        {children}
        <View style={styles.spacer} />
      </View>
    </TouchableOpacity>
  );
};

const styles = createStyles({
  card: {
    width: '100%',
    marginBottom: scaleSize(16),
    paddingHorizontal: scaleSize(16),
    borderRadius: scaleSize(14),
    backgroundColor: '$white',
    boxShadow: '0 2px 12px rgba(16, 16, 20, 0.12)',
  },
  header: {flexDirection: 'row', alignItems: 'center', height: scaleSize(50)},
  label: {flex: 1},
  arrow: {width: scaleSize(24), height: scaleSize(24)},
  arrowUp: {transform: [{rotate: '180deg'}]},
  closed: {height: 0, overflow: 'hidden', display: 'none'},
  spacer: {height: scaleSize(16)},
});
