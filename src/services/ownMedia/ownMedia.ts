import {lateUploads} from '@/api';
import {type MediaItem, notHiddenNotSpicy, thumbnailFilter} from '@/api/adapters';
import {MediaTag, MediaType} from '@/api/enumerations';
import {REQUEST_TIME} from '@/api/requestTimes';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {isDropped} from '@/core/dropped';
import {finished} from '@/core/flux';
import {ignoreFailure, logFailure} from '@/core/guard';
import {defaultPhotoAspectRatio} from '@/core/theme';
import {unlessDone} from '@/core/unlessDone';
import {encodeImageBlurHash} from '@/core/utilities/blurHash';
import {getMediaBlurHash} from '@/core/utilities/mediaTags';
import {within} from '@/core/within';
import {resizePhoto, type UploadFile} from '@/services/mediaPicker/fileAdapters';
import {UserModerationCheckerService} from '@/services/moderation/UserModerationCheckerService';
import {context} from '@/stores/context';
import {inTurn} from './memberTurns';
import {pathOfOwn, uploadFile, uploadSelfie} from './uploads';

/** How long a removal waits to hear what has become of an upload that was given up. */
const LONGEST_WAIT = 3000;

type Upload = {
  file: UploadFile;
  /** A selfie that proves who the member is; it joins no list. */
  isVerification?: boolean;
  shouldCompress?: boolean;
  /** Also when there is a profile photo already. */
  shouldSetAsThumbnail?: boolean;
};

export const aspectRatioTag = ({width, height}: UploadFile) =>
  `aspectRatio:${Number((width && height ? width / height : defaultPhotoAspectRatio).toFixed(3))}`;

const addBlurHash = async ({uri}: UploadFile, basename: string) => {
  const hash = await encodeImageBlurHash(uri);
  if (hash) {
    context.user.media.actions.addPhotoTag(basename, `blurhash:${hash}`);
  }
};

const upload = async ({file, isVerification, shouldCompress, shouldSetAsThumbnail}: Upload) => {
  const {user} = context;
  // The camera may have given the size of a picture that is still to be turned.
  const sent = shouldCompress ? {...file, ...(await resizePhoto(file))} : file;
  if (isVerification) {
    return uploadSelfie(sent);
  }
  const {thumbnail = user.media.selectors.media?.some(thumbnailFilter)} = user.profile.selectors;
  const isThumbnail = shouldSetAsThumbnail || !thumbnail;
  const tags = [aspectRatioTag(sent), ...(isThumbnail ? [MediaTag.Thumbnail] : [])];
  const basename = await uploadFile(sent, tags);
  const created = new Date().toISOString().replace('Z', '');
  const isListed = finished(done =>
    user.media.actions.actualize({basename, tags, mediatype: sent.mediatype, created}, done),
  );
  if (isThumbnail) {
    user.profile.actions.actualize({thumbnail: basename});
  }
  addBlurHash(sent, basename);
  await isListed;
  return basename;
};

const ownPhotos = (media: MediaItem[] = []) =>
  media.filter(({mediatype}) => mediatype.startsWith('image'));

/** Asked for anew each time: the server deletes every photo that is not on the list sent to it. */
const fetchOwnMedia = async (): Promise<MediaItem[]> => {
  const {actions, selectors} = context.user.media;
  const known = selectors.media;
  await finished(done => actions.get(done));
  if (!selectors.media || selectors.media === known) {
    throw new Error('The server sent no list of photos');
  }
  return selectors.media;
};

const keepOnly = async (
  remaining: MediaItem[],
  isLastVisibleRemoved: boolean,
  isRemoved: () => Promise<boolean>,
) => {
  // The server tells when the last visible photo is gone, whoever removed it.
  const checker = UserModerationCheckerService.shared();
  if (isLastVisibleRemoved) {
    checker.setManualDelete(true);
  }
  const basenames = remaining.map(({basename}) => basename);
  try {
    await unlessDone(
      finished(done => context.user.media.actions.putPhotos(basenames, done)),
      isRemoved,
      REQUEST_TIME,
    );
  } catch (error) {
    if (isLastVisibleRemoved) {
      checker.setManualDelete(false);
    }
    throw error;
  }
};

const remove = async (basename: string) => {
  const {media, profile} = context.user;
  // An upload that was given up may still arrive, and would go too if it came between the list and
  // its return. It gets a moment; nobody has to keep a photo for one that has counted as failed.
  await within(LONGEST_WAIT, lateUploads(pathOfOwn(MediaType.Image))).catch(ignoreFailure);
  const photos = ownPhotos(await fetchOwnMedia());
  const remaining = photos.filter(photo => photo.basename !== basename);
  const visible = remaining.filter(notHiddenNotSpicy);
  const wasThumbnail =
    profile.selectors.thumbnail?.includes(basename) ||
    thumbnailFilter(photos.find(photo => photo.basename === basename));
  const successor = wasThumbnail ? (visible.find(thumbnailFilter) ?? visible[0]) : undefined;
  const untagged = successor && !thumbnailFilter(successor) ? successor.basename : undefined;

  // The next photo takes over first: no failure leaves the member without a profile photo.
  if (untagged) {
    await finished(done => media.actions.addPhotoTag(untagged, MediaTag.Thumbnail, done));
  }
  let isStillThere = false;
  const isRemoved = async () => {
    isStillThere = ownPhotos(await fetchOwnMedia()).some(photo => photo.basename === basename);
    return !isStillThere;
  };
  try {
    await keepOnly(remaining, visible.length === 0 && photos.some(notHiddenNotSpicy), isRemoved);
  } catch (error) {
    // When nobody can tell, the former profile photo may be gone.
    if (untagged && isStillThere) {
      await finished(done =>
        media.actions.removePhotoTag(untagged, MediaTag.Thumbnail, done),
      ).catch(logFailure('Keeping the profile photo'));
    }
    throw error;
  }
  profile.actions.actualize({
    media: ownPhotos(media.selectors.media),
    ...(wasThumbnail && {
      thumbnail: successor?.basename ?? null,
      thumbnailBlurHash: getMediaBlurHash(successor?.tags),
    }),
  });
  return {};
};

/** Changes the signed-in member's own photos and videos, on the server and in the stores. */
export const ownMedia = {
  /** Gives the name that the server gave the file. */
  uploadMedia: (wanted: Upload) => inTurn(() => upload(wanted)),

  deletePhoto: (basename: string) =>
    inTurn(() => remove(basename)).catch(error => {
      if (!isDropped(error)) {
        showSomethingWentWrongAlert();
      }
      throw error;
    }),

  setAsThumbnail(basename: string) {
    const {media, profile} = context.user;
    media.actions.updateThumbnail(basename, () => {
      // The former photo may have kept its tag; the new one counts once the server took it.
      const chosen = media.selectors.media?.find(item => item.basename === basename);
      if (thumbnailFilter(chosen)) {
        profile.actions.actualize({thumbnail: basename});
      }
    });
  },

  /** Keeps only these photos, in this order. */
  updatePhotos(basenames: string[]) {
    inTurn(() => finished(done => context.user.media.actions.putPhotos(basenames, done))).catch(
      logFailure('Saving the order of the photos'),
    );
  },

  fetchUserMedia: () => context.user.media.actions.get(),
};
