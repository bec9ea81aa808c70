import type {ReactNode} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {GradientBackground} from '@/components/GradientBackground';
import {bottomInset, createStyles, deviceHeight, scaleSize} from '@/core/theme';

const BELOW = Math.max(bottomInset, scaleSize(16));

/** What the page shows without being scrolled. */
export const pageHeight = deviceHeight - BELOW;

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
  content: {flexGrow: 1, paddingBottom: BELOW},
});
