// Takes the place of the library's module of this name in a browser (metro.config.js).
export {
  areDimensionsEqual,
  areDimensionsNotEqual,
  measureItemLayout,
  measureParentSize,
  roundOffPixel,
} from '@shopify/flash-list/dist/recyclerview/utils/measureLayout.web';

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
