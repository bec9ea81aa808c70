import {type MediaItem, notHiddenNotSpicy, thumbnailFilter} from '@/api/adapters';
import {MediaTag, MediaType} from '@/api/enumerations';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {type Completion, finished} from '@/core/flux';
import {logFailure} from '@/core/guard';
import {defaultPhotoAspectRatio} from '@/core/theme';
import {encodeImageBlurHash} from '@/core/utilities/blurHash';
import {profileResource} from '@/core/utilities/mediaPaths';
import {resizePhoto, type UploadFile} from '@/services/mediaPicker/fileAdapters';
import {UserModerationCheckerService} from '@/services/moderation/UserModerationCheckerService';
import {context} from '@/stores/context';
import {inTurn} from './memberTurns';

type Upload = {
  file: UploadFile;
  /** A selfie that proves who the member is; it joins no list. */
  isVerification?: boolean;
  shouldCompress?: boolean;
  /** Also when there is a profile photo already. */
  shouldSetAsThumbnail?: boolean;
};

const aspectRatioTag = ({width, height}: UploadFile) =>
  `aspectRatio:${Number((width && height ? width / height : defaultPhotoAspectRatio).toFixed(3))}`;

/** An upload that succeeds has named a file. */
const nameOfUpload = async (start: (completion: Completion) => void) => {
  await finished(start);
  return context.objectStorage.selectors.files[0] ?? '';
};

const addBlurHash = async ({uri}: UploadFile, basename: string) => {
  const hash = await encodeImageBlurHash(uri);
  if (hash) {
    context.user.media.actions.addPhotoTag(basename, `blurhash:${hash}`);
  }
};

const upload = async ({file, isVerification, shouldCompress, shouldSetAsThumbnail}: Upload) => {
  const {identity, objectStorage, user} = context;
  // The camera may have given the size of a picture that is still to be turned.
  const sent = shouldCompress ? {...file, ...(await resizePhoto(file))} : file;
  const isPhoto = sent.mediatype === MediaType.Image;
  const path = `${profileResource(identity.selectors.userId ?? '')}/${isPhoto ? 'photos' : 'videos'}`;

  if (isVerification) {
    return nameOfUpload(done => objectStorage.actions.put(path, sent, [], done));
  }
  const isThumbnail = shouldSetAsThumbnail || !user.profile.selectors.thumbnail;
  const tags = [aspectRatioTag(sent), ...(isThumbnail ? [MediaTag.Thumbnail] : [])];
  const basename = await nameOfUpload(done => objectStorage.actions.post(path, sent, tags, done));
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

/** Asked for anew each time: the server deletes every photo that is not on the list sent to it. */
const fetchOwnMedia = async (): Promise<MediaItem[]> => {
  const {actions, selectors} = context.user.media;
  const known = selectors.media;
  try {
    await finished(done => actions.get(done));
    if (!selectors.media || selectors.media === known) {
      throw new Error('The server sent no list of photos');
    }
    return selectors.media;
  } catch (error) {
    showSomethingWentWrongAlert();
    throw error;
  }
};

const remove = async (basename: string) => {
  const {media, profile} = context.user;
  const photos = (await fetchOwnMedia()).filter(({mediatype}) => mediatype.startsWith('image'));
  const remaining = photos.filter(photo => photo.basename !== basename);
  const hasVisible = remaining.some(notHiddenNotSpicy);

  // The server tells when the last visible photo is gone, whoever removed it.
  const isLastVisible = !hasVisible && photos.some(notHiddenNotSpicy);
  const checker = UserModerationCheckerService.shared();
  if (isLastVisible) {
    checker.setManualDelete(true);
  }
  try {
    await finished(done =>
      media.actions.putPhotos(
        remaining.map(photo => photo.basename),
        done,
      ),
    );
  } catch (error) {
    if (isLastVisible) {
      checker.setManualDelete(false);
    }
    throw error;
  }
  const wasThumbnail = profile.selectors.thumbnail?.includes(basename);
  profile.actions.actualize({
    media: remaining,
    ...(wasThumbnail && !hasVisible ? {thumbnail: null} : {}),
  });
  return {};
};

/** Changes the signed-in member's own photos and videos, on the server and in the stores. */
export const ownMedia = {
  /** Gives the name that the server gave the file. */
  uploadMedia: (wanted: Upload) => inTurn(() => upload(wanted)),

  deletePhoto: (basename: string) => inTurn(() => remove(basename)),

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
