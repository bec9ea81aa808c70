import {useState} from 'react';
import type {LayoutChangeEvent} from 'react-native';

/** What the measured parts of a screen leave of its height: the room for its picture. */
export const useHeightLeft = (height: number) => {
  const [parts, setParts] = useState<Record<string, number>>({});
  const measure =
    (part: string) =>
    ({nativeEvent}: LayoutChangeEvent) => {
      const taken = nativeEvent.layout.height;
      setParts(known => (known[part] === taken ? known : {...known, [part]: taken}));
    };
  const heightLeft = Object.values(parts).reduce((left, taken) => left - taken, height);
  return {heightLeft, measure};
};
