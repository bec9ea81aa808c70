import type {PropsWithChildren} from 'react';
import {StyleSheet, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';
import {isAndroid} from '../device';

/**
 * Android draws the application under its navigation bar. What stands in here ends above that bar,
 * which is also where Android measures its keyboard from. The bar is asked for as it is now: the
 * member can change its kind, and a start in the background knows no insets.
 */
export const AboveNavigationBar = ({children}: PropsWithChildren) => (
  <SafeAreaView edges={isAndroid ? ['bottom'] : []} style={styles.room}>
    <View style={styles.room}>{children}</View>
  </SafeAreaView>
);

// What waits below the edge to slide in must not show through the bar.
const styles = StyleSheet.create({room: {flex: 1, overflow: 'hidden'}});
