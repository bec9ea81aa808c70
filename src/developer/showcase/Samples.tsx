import type {ReactNode} from 'react';
import {ScrollView, View} from 'react-native';
import {LabelText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';

/** The forms of a component below each other, each with its name. */
export const Samples = ({children}: {children: ReactNode}) => (
  <ScrollView contentContainerStyle={styles.page}>{children}</ScrollView>
);

export const Sample = ({name, children}: {name: string; children: ReactNode}) => (
  <View style={styles.sample}>
    <LabelText size="small" type="info" text={name} />
    {children}
  </View>
);

const styles = createStyles({
  page: {padding: scaleSize(24), gap: scaleSize(20)},
  sample: {gap: scaleSize(6)},
});
