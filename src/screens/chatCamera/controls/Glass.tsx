import {StyleSheet, View} from 'react-native';
import {Blur} from '@/components/Blur';
import {createStyles} from '@/core/theme';
import {isIOS} from '@/platform/device';

/** Fills a control's frame, so that its white can be read over any picture. */
export const Glass = () => (
  <>
    {isIOS && <Blur type="light" amount={20} style={StyleSheet.absoluteFill} />}
    <View style={styles.shade} />
  </>
);

const styles = createStyles({shade: {position: 'absolute', inset: 0, backgroundColor: '$black4'}});
