import {useEffect} from 'react';
import {ScrollView} from 'react-native';
import {useEffectEvent} from '@/hooks/useEffectEvent';
import type {SidewaysScrollerProps} from './types';

/** A browser tells only of the end of a scroll, also of one that the application has made. */
export const SidewaysScroller = ({ref, onDragEnd, ...props}: SidewaysScrollerProps) => {
  const tell = useEffectEvent(() => onDragEnd?.());
  useEffect(() => {
    const node: HTMLElement = ref.current?.getScrollableNode();
    const listening = new AbortController();
    const options = {passive: true, signal: listening.signal};
    let isByHand = false;
    node.addEventListener('touchmove', () => (isByHand = true), options);
    node.addEventListener('wheel', ({deltaX}) => (isByHand = deltaX !== 0), options);
    const onEnd = () => {
      if (isByHand) {
        isByHand = false;
        tell();
      }
    };
    node.addEventListener('scrollend', onEnd, options);
    return () => listening.abort();
  }, [ref]);
  return <ScrollView {...props} ref={ref} horizontal />;
};
