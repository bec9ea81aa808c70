import {Image, type ImageProps} from 'expo-image';
import {useEffect, useState} from 'react';
import type {ImageRequireSource} from 'react-native';
import {useEffectEvent} from '@/hooks/useEffectEvent';
import {isBrowser} from '@/platform/isBrowser';
import {Resources} from '@/resources';
import {
  type MemberPhoto,
  memberPhotoAddress,
  type PhotoAddress,
  withCurrentHeaders,
} from './photoSource';

/** A browser blurs more strongly: at a phone's radius nothing but the paper would be left. */
const BROWSER_BLUR = 0.3;

type PhotoLook = {
  /** "fast" keeps the photo in memory, too. */
  imageType?: 'fast' | 'default';
  blurHash?: string;
  /** What shows until the photo has loaded, and when there is none or it cannot be loaded. */
  defaultSource?: ImageRequireSource;
  placeholder?: 'avatar';
  resizeMode?: ImageProps['contentFit'];
  /** 100 makes the photo unrecognisable. */
  blurRadius?: number;
  style?: ImageProps['style'];
  accessibilityLabel?: string;
  onLoadStart?: () => void;
  /** Once for each load, also when it failed or there was nothing to load. */
  onLoadEnd?: (isLoaded: boolean) => void;
};

type UserPhotoProps = MemberPhoto & PhotoLook & {source?: PhotoAddress};

/** A photo of a member by id and base name, or a photo whose address is known. */
export const UserPhoto = ({
  userId,
  basename,
  size,
  transformation,
  source,
  ...look
}: UserPhotoProps) => {
  const address = source
    ? withCurrentHeaders(source)
    : memberPhotoAddress({userId, basename, size, transformation});
  return <LoadedPhoto key={address?.uri} address={address} {...look} />;
};

/** Loads one address; another one is another component and starts afresh. */
const LoadedPhoto = ({
  address,
  imageType = 'default',
  blurHash,
  defaultSource,
  placeholder,
  resizeMode = 'cover',
  blurRadius,
  style,
  accessibilityLabel,
  onLoadStart,
  onLoadEnd,
}: PhotoLook & {address?: PhotoAddress}) => {
  const [hasFailed, setFailed] = useState(false);
  const hasPhoto = Boolean(address?.uri);

  const reportMissing = useEffectEvent(() => onLoadEnd?.(false));
  useEffect(() => {
    if (!hasPhoto) {
      reportMissing();
    }
  }, [hasPhoto]);

  const substitute =
    defaultSource ??
    (placeholder === 'avatar' ? Resources.images.avatarPlaceholderRound() : undefined);
  if (!hasPhoto || hasFailed) {
    return (
      <Image
        source={substitute}
        contentFit="cover"
        style={style}
        accessibilityLabel={accessibilityLabel}
      />
    );
  }
  return (
    <Image
      source={address}
      placeholder={blurHash ? {blurhash: blurHash} : substitute}
      placeholderContentFit="cover"
      contentFit={resizeMode}
      cachePolicy={imageType === 'fast' ? 'memory-disk' : 'disk'}
      blurRadius={isBrowser && blurRadius ? blurRadius * BROWSER_BLUR : blurRadius}
      transition={150}
      style={style}
      accessibilityLabel={accessibilityLabel}
      onLoadStart={onLoadStart}
      onLoad={() => onLoadEnd?.(true)}
      onError={() => {
        setFailed(true);
        onLoadEnd?.(false);
      }}
    />
  );
};

/** The same by its other name. */
export const TransformedPhoto = UserPhoto;
