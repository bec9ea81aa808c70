// Takes the place of the library's module of this name in a browser (metro.config.js).
import {measureItemLayout as measureShownItem} from '@shopify/flash-list/dist/recyclerview/utils/measureLayout.web';

export {
  areDimensionsEqual,
  areDimensionsNotEqual,
  measureParentSize,
  roundOffPixel,
} from '@shopify/flash-list/dist/recyclerview/utils/measureLayout.web';

/**
 * Behind another screen a browser gives the rows no size. They keep theirs, or all of them would lie
 * on one another when the list shows again.
 */
export const measureItemLayout: typeof measureShownItem = (item, known) => {
  const isHidden = (item as HTMLElement).offsetParent === null;
  return isHidden && known ? known : measureShownItem(item, known);
};

/**
 * Where the rows begin in the list's content. The library reads that off the screen, which is wrong
 * in a list that stands upside down or on a screen that is growing into place; phones measure the
 * layout, as this does.
 */
export const measureFirstChildLayout = (start: HTMLElement) => ({
  x: start.offsetLeft,
  y: start.offsetTop,
  width: start.offsetWidth,
  height: start.offsetHeight,
});
