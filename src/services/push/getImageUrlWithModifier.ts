import {PixelRatio} from 'react-native';
import {filter, firstValueFrom, of, timeout} from 'rxjs';
import {ConfigResolver} from '@/core/config';

const ICON_SIZE = 64;
const LONGEST_WAIT = 3000;

const ABSOLUTE = /^https?:\/\//;
const IMAGE_EXTENSION = /\.(jpe?g|png|webp)$/i;

const defaultSuffix = () => {
  const size = PixelRatio.getPixelSizeForLayoutSize(ICON_SIZE);
  return `.${size}x${size}.thumb-fd`;
};

/** Suffixes by the pattern of the addresses that they are for. */
const loadModifiers = () =>
  firstValueFrom(
    ConfigResolver.shared()
      .paramWithPath<Record<string, string>>(['push-notifications', 'image-modifiers'])
      .pipe(filter(Boolean), timeout({first: LONGEST_WAIT, with: () => of(undefined)})),
  );

/** The patterns come from the remote configuration; one that is none matches nothing. */
const matches = (pattern: string, address: string) => {
  try {
    return new RegExp(pattern).test(address);
  } catch {
    return false;
  }
};

/**
 * The address of a push's picture in the size of the tray, or nothing when the configuration does
 * not come in time. `host` has its scheme and port.
 */
export const getImageUrlWithModifier = async (image: string, host: string) => {
  const isAbsolute = ABSOLUTE.test(image);
  const address = isAbsolute ? image : `${host}${image.startsWith('/') ? '' : '/'}${image}`;
  if (IMAGE_EXTENSION.test(address)) {
    return address;
  }
  const modifiers = isAbsolute ? await loadModifiers() : {};
  if (!modifiers) {
    return undefined;
  }
  const match = Object.entries(modifiers).find(([pattern]) => matches(pattern, address));
  return address + (match?.[1] ?? defaultSuffix());
};
