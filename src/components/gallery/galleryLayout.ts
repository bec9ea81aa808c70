import type {ViewStyle} from 'react-native';
import {bottomInset, scaleSize, topInset} from '@/core/theme';

export const galleryHeaderHeight = 44 + topInset;

/** Where a row of buttons ends above the screen's lower edge. */
export const galleryButtonsBottom = bottomInset + scaleSize(24);

/** A row over the top of the pages. */
export const galleryHeaderBar: ViewStyle = {
  position: 'absolute',
  top: 0,
  left: 0,
  right: 0,
  zIndex: 2,
  height: galleryHeaderHeight,
  paddingTop: topInset,
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'space-between',
};
