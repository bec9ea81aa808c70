import {api} from '@/api';
import {isBrowser} from '@/platform/isBrowser';
import {context} from '@/stores/context';
import {fullScreenImageSize, maxFullScreenImageSize, maxImageSize} from '../theme';
import {applyHostShard} from './applyHostShard';
import {userPhotoPath} from './mediaPaths';
import {getMediaAspectRatio, getMediaBlurHash} from './mediaTags';
import {PhotoTransformation, transformations} from './photoTransformations';

export type ImageAddress = {uri: string; headers: Record<string, string>};

export type MediaSource = ReturnType<typeof getMediaSource>;

type Photo = {
  userId: string;
  basename: string;
  /** A size suffix such as ".144x144". */
  size?: string;
  transformation?: PhotoTransformation;
  tags?: string[];
};

const SPICY = 'spicy';
const PREVIEW_SIZE = '.33x42';

/** Photos are for members only. A browser sends its own user agent and refuses another. */
export const photoHeaders = (): Record<string, string> => ({
  ...(api.authHeaders.authorization ? {Authorization: api.authHeaders.authorization} : {}),
  ...(isBrowser ? {} : {'User-Agent': api.userAgent}),
});

/** Where one photo of a member is loaded from, in every size and treatment that screens show. */
export const getMediaSource = ({userId, basename, size = '', transformation, tags = []}: Photo) => {
  const isOwn = String(userId) === context.identity.selectors.userId;
  const path = userPhotoPath(userId, basename, isOwn);
  const {shard = 0, prefixes} = context.config.store.getState().sharding ?? {};
  const photo = path && applyHostShard(api.server + path, shard, prefixes);
  const headers = photoHeaders();
  const source = (suffix: string, treatment?: PhotoTransformation): ImageAddress => ({
    uri: photo ? photo + suffix + (treatment ? transformations[treatment] : '') : '',
    headers,
  });
  const {Blur, DetectFace, KeepAspectRatio} = PhotoTransformation;
  const aspectRatio = getMediaAspectRatio(tags);
  const blurredSize = `.${Math.round(maxImageSize * aspectRatio)}x${maxImageSize}`;
  return {
    source: source(size, transformation),
    sourceBlurred: source(size, Blur),
    previewSource: source(PREVIEW_SIZE, transformation),
    previewSourceBlurred: source(PREVIEW_SIZE, Blur),
    fullScreenSource: source(maxFullScreenImageSize, KeepAspectRatio),
    fullScreenSourceBlurred: source(blurredSize, Blur),
    feedScreenSource: source(fullScreenImageSize, DetectFace),
    feedScreenSourceBlurred: source(fullScreenImageSize, Blur),
    basename,
    tags,
    isSpicy: tags.includes(SPICY),
    blurhash: getMediaBlurHash(tags),
    aspectRatio,
  };
};
