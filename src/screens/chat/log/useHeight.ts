import {useState} from 'react';
import type {LayoutChangeEvent} from 'react-native';

/** A view's last height, and its `onLayout`. A browser lays a covered screen out without a size. */
export const useHeight = () => {
  const [height, setHeight] = useState(0);
  const onLayout = ({nativeEvent: {layout}}: LayoutChangeEvent) =>
    layout.height > 0 && setHeight(layout.height);
  return [height, onLayout] as const;
};
