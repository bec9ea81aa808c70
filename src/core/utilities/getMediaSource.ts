import {api} from '@/api';
import {isBrowser} from '@/platform/isBrowser';
import {context} from '@/stores/context';
import {fullScreenImageSize, maxFullScreenImageSize, maxImageSize} from '../theme';
import {applyHostShard} from './applyHostShard';
import {userPhotoPath} from './mediaPaths';
import {getMediaAspectRatio, getMediaBlurHash} from './mediaTags';
import {PhotoTransformation, transformations} from './photoTransformations';

export type ImageAddress = {uri: string; headers: Record<string, string>};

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

let currentHeaders: Record<string, string> | undefined;

/**
 * Photos are for members only. A browser sends its own user agent and refuses another. The same
 * record comes back until the session has a new token.
 */
export const photoHeaders = () => {
  const {authorization} = api.authHeaders;
  if (!currentHeaders || currentHeaders.Authorization !== authorization) {
    currentHeaders = {
      ...(authorization ? {Authorization: authorization} : {}),
      ...(isBrowser ? {} : {'User-Agent': api.userAgent}),
    };
  }
  return currentHeaders;
};

/** Addresses that were read, so that a photo on screen keeps getting the same record. */
const addresses = new WeakMap<MediaSource, Map<string, ImageAddress>>();

const {Blur, DetectFace, KeepAspectRatio} = PhotoTransformation;

/**
 * Where one photo of a member is loaded from, in every size and treatment that screens show. The
 * stores keep one for each photo of thousands of members: addresses are made when they are read.
 */
export class MediaSource {
  readonly userId: string;
  readonly basename: string;
  readonly tags: string[];
  private readonly size: string;
  private readonly transformation?: PhotoTransformation;

  constructor({userId, basename, size = '', transformation, tags = []}: Photo) {
    this.userId = userId;
    this.basename = basename;
    this.tags = tags;
    this.size = size;
    this.transformation = transformation;
  }

  get source() {
    return this.address(this.size, this.transformation);
  }
  get sourceBlurred() {
    return this.address(this.size, Blur);
  }
  get previewSource() {
    return this.address(PREVIEW_SIZE, this.transformation);
  }
  get previewSourceBlurred() {
    return this.address(PREVIEW_SIZE, Blur);
  }
  get fullScreenSource() {
    return this.address(maxFullScreenImageSize, KeepAspectRatio);
  }
  get fullScreenSourceBlurred() {
    return this.address(`.${Math.round(maxImageSize * this.aspectRatio)}x${maxImageSize}`, Blur);
  }
  get feedScreenSource() {
    return this.address(fullScreenImageSize, DetectFace);
  }
  get feedScreenSourceBlurred() {
    return this.address(fullScreenImageSize, Blur);
  }
  get isSpicy() {
    return this.tags.includes(SPICY);
  }
  get blurhash() {
    return getMediaBlurHash(this.tags);
  }
  get aspectRatio() {
    return getMediaAspectRatio(this.tags);
  }

  private address(size: string, treatment?: PhotoTransformation): ImageAddress {
    const suffix = size + (treatment ? transformations[treatment] : '');
    const known = addresses.get(this) ?? new Map<string, ImageAddress>();
    addresses.set(this, known);
    const headers = photoHeaders();
    let address = known.get(suffix);
    if (address?.headers !== headers) {
      const photo = photoAddress(this.userId, this.basename);
      address = {uri: photo && photo + suffix, headers};
      known.set(suffix, address);
    }
    return address;
  }
}

/** The API host with the number that the configuration gives this device. */
export const mediaServer = () => {
  const {shard = 0, prefixes} = context.config.store.getState().sharding ?? {};
  return applyHostShard(api.server, shard, prefixes);
};

const photoAddress = (userId: string, basename: string) => {
  const isOwn = String(userId) === context.identity.selectors.userId;
  const path = userPhotoPath(userId, basename, isOwn);
  return path ? mediaServer() + path : '';
};

export const getMediaSource = (photo: Photo) => new MediaSource(photo);
