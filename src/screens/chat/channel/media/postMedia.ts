/*
 * Works out the frames, addresses and viewer params for a post's photos and videos. The components
 * beside it share these, so the previews are named by the same widths as the frames they fill.
 */
import {applyHostShard} from '@/core/utilities/applyHostShard';
import {useConfig} from '@/hooks/member';
import type {ChannelMessage} from '@/stores/orvelChat/orvelChatState';
import {mediumOf} from '../../messages/media/viewerParams';
import {fullWidth, narrowWidth} from '../channelLayout';
import type {PostProps} from '../postParts';

export type MediumProps = PostProps & {isFullWidth: boolean};

/**
 * Added to the end of the photo's address, with whole numbers only. A fullWidth of 300 gives
 * '.300x255'.
 */
const photoWithTextPreviewSize = `.${fullWidth}x${Math.round(0.85 * fullWidth)}`;
const photoPreviewSize = `.${narrowWidth}x${narrowWidth}`;

export const frameOf = (isFullWidth: boolean, aspectRatio: number) => ({
  width: isFullWidth ? fullWidth : narrowWidth,
  aspectRatio,
});

/** Both are loaded as they stand, without the member's token. */
export const useImageSource = ({reference = '', text}: ChannelMessage) => ({
  imageSource: reference,
  imageSourcePreview: reference + (text ? photoWithTextPreviewSize : photoPreviewSize),
});

/** For `UserPhoto`, which gives the token to our own hosts and to no other. */
export const useVideoPreviewSource = ({reference = ''}: ChannelMessage) => {
  // Without a sharding config both values are undefined, and applyHostShard is still called with
  // them.
  const {shard, prefixes} = useConfig().sharding ?? {};
  return {videoPreviewSource: {uri: applyHostShard(`${reference}.frame1`, shard, prefixes)}};
};

/**
 * The post's reference is set after the spread, so it wins over a _source from mediumOf.
 */
export const viewerParamsOf = ({message, orvelChatMessage}: PostProps) => ({
  ...mediumOf(message),
  _source: orvelChatMessage.reference,
});
