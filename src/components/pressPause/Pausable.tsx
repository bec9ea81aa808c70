import {StyleSheet, View, type ViewProps} from 'react-native';
import {useObservable} from '@/hooks/useObservable';
import type {PressPause} from './createPressPause';

/**
 * Keeps touches from its buttons while the pause is on, and from what lies behind: a press that ends
 * after the pause would count there. The list around it still scrolls.
 */
export const Pausable = ({pause, style, ...props}: ViewProps & {pause: PressPause}) => {
  const isOn = useObservable(() => pause.isOn$, [pause], pause.isOn$.value);
  return <View {...props} style={[style, isOn && styles.untouchable]} />;
};

const styles = StyleSheet.create({untouchable: {pointerEvents: 'box-only'}});
