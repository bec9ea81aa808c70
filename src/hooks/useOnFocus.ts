import {useFocusEffect} from '@react-navigation/native';
import {useCallback} from 'react';
import {useLatest} from './useLatest';

/**
 * Runs once each time the screen gains the focus, whatever changes meanwhile; what it returns runs
 * when the screen loses the focus or closes.
 */
export const useOnFocus = (onFocus: Parameters<typeof useFocusEffect>[0]) => {
  const latest = useLatest(onFocus);
  useFocusEffect(useCallback(() => latest.current(), [latest]));
};
