import {StyleSheet, View, type ViewProps} from 'react-native';
import {useObservable} from '@/hooks/useObservable';
import type {PressPause} from './createPressPause';

/** Lets touches through to the list behind it while the pause is on, so that it still scrolls. */
export const Pausable = ({pause, style, ...props}: ViewProps & {pause: PressPause}) => {
  const isOn = useObservable(() => pause.isOn$, [pause], pause.isOn$.value);
  return <View {...props} style={[style, isOn && styles.untouchable]} />;
};

const styles = StyleSheet.create({untouchable: {pointerEvents: 'none'}});
