import type {ReactNode} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {GradientBackground} from '@/components/GradientBackground';
import {bottomInset, createStyles, scaleSize} from '@/core/theme';

/** The ground of the premium screens: it scrolls where the phone is too short for them. */
export const PremiumPage = ({testID, children}: {testID: string; children: ReactNode}) => (
  <View testID={testID} style={styles.screen}>
    <GradientBackground style={StyleSheet.absoluteFill} />
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
      {children}
    </ScrollView>
  </View>
);

const styles = createStyles({
  screen: {flex: 1, backgroundColor: '$frenchLilacLight'},
  content: {flexGrow: 1, paddingBottom: Math.max(bottomInset, scaleSize(16))},
});
