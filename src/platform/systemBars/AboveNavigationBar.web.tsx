import type {PropsWithChildren} from 'react';
import {StyleSheet, View} from 'react-native';
import {isAndroid} from '../device';
import {systemInsets} from '.';

export const AboveNavigationBar = ({children}: PropsWithChildren) => (
  <View style={styles.room}>{children}</View>
);

const styles = StyleSheet.create({
  room: {flex: 1, overflow: 'hidden', marginBottom: isAndroid ? systemInsets.bottom : 0},
});
