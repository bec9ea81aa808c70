/*
 * Draws one image over the whole of its parent by way of `UserPhoto`, blurred on demand, and
 * nothing while there is no source.
 */
import type {ComponentProps} from 'react';
import {UserPhoto} from '@/components/photos/UserPhoto';
import {isAndroid} from '@/platform/device';
import {mediaStyles} from './mediaStyles';

type PictureProps = Pick<ComponentProps<typeof UserPhoto>, 'source' | 'onLoadEnd'> & {
  /**
   * On Android a blurred picture also goes from the 'fast' image type to 'default'.
   */
  isBlurred: boolean;
};

/** Fills a message's box, and fades in when it has loaded. */
export const Picture = ({source, isBlurred, onLoadEnd}: PictureProps) =>
  source && (
    <UserPhoto
      source={source}
      blurRadius={isBlurred ? 100 : 0}
      imageType={isBlurred && isAndroid ? 'default' : 'fast'}
      style={mediaStyles.layer}
      onLoadEnd={onLoadEnd}
    />
  );
