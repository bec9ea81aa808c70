import type {FlashListRef} from '@shopify/flash-list';
import {type RefObject, useRef} from 'react';

type Options<Row> = {
  list: RefObject<FlashListRef<Row> | null>;
  lastKey: string | undefined;
  /** In heights of the list, from the last row. */
  threshold: number;
  onEndReached?: () => unknown;
};

const isNearEnd = <Row>(list: FlashListRef<Row>, threshold: number) => {
  const {height} = list.getWindowSize();
  const end = list.getFirstItemOffset() + list.getChildContainerDimensions().height;
  return end - list.getAbsoluteLastScrollOffset() - height <= threshold * height;
};

/**
 * The library reports the end anew at each change of the rows, and never to somebody who scrolls on
 * at an end whose page has failed. Here a report is tied to the row that the page continues.
 */
export const useEndReached = <Row>({list, lastKey, threshold, onEndReached}: Options<Row>) => {
  const asked = useRef<{after: string; isRunning: boolean}>(undefined);

  const onReached = () => {
    if (lastKey === undefined || !onEndReached || asked.current?.after === lastKey) {
      return;
    }
    const request = {after: lastKey, isRunning: true};
    asked.current = request;
    Promise.allSettled([onEndReached()]).then(() => {
      request.isRunning = false;
    });
  };

  const onNewScroll = () => {
    if (asked.current?.isRunning) {
      return;
    }
    asked.current = undefined;
    if (list.current && lastKey !== undefined && isNearEnd(list.current, threshold)) {
      onReached();
    }
  };

  return {onReached, onNewScroll};
};
