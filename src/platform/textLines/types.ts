import type {RefCallback} from 'react';
import type {TextProps} from 'react-native';

/** Gives the props with which a `Text` reports what stands on each of its lines once it is laid out. */
export type UseTextLines = (
  onLines: (lines: string[]) => void,
) => Pick<TextProps, 'onTextLayout' | 'onLayout'> & {ref?: RefCallback<unknown>};
