import {useFocusEffect} from '@react-navigation/native';
import {useCallback, useLayoutEffect, useRef} from 'react';

/**
 * Runs once each time the screen gains the focus, whatever changes meanwhile; what it returns runs
 * when the screen loses the focus or closes.
 */
export const useOnFocus = (onFocus: Parameters<typeof useFocusEffect>[0]) => {
  const latest = useRef(onFocus);
  useLayoutEffect(() => {
    latest.current = onFocus;
  });
  useFocusEffect(useCallback(() => latest.current(), []));
};
