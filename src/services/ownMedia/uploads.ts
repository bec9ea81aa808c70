import {endLateUpload, isAnswerLost, lateUploads} from '@/api';
import {MediaType, VerificationTag} from '@/api/enumerations';
import {QUICK_REQUEST_TIME} from '@/api/requestTimes';
import {type Completion, Flux, finished} from '@/core/flux';
import {ignoreFailure} from '@/core/guard';
import {profileResource} from '@/core/utilities/mediaPaths';
import {within} from '@/core/within';
import type {UploadFile} from '@/services/mediaPicker/fileAdapters';
import {context} from '@/stores/context';
import {untilAnswered} from '@/stores/shared/untilAnswered';

export const pathOfOwn = (mediatype: string) => {
  const list = mediatype === MediaType.Image ? 'photos' : 'videos';
  return `${profileResource(context.identity.selectors.userId ?? '')}/${list}`;
};

type Look = () => Promise<string | undefined>;

/** What has cut off the answer to an upload mostly cuts off the first look, too. */
const answerTo = (look: Look) =>
  new Promise<string | undefined>(resolve => {
    untilAnswered(done => look().then(resolve, done));
  });

/**
 * Gives the name of the new file. Perhaps only the answer was lost: then `look` finds the file on
 * the server, unless nothing of it has left the phone.
 */
const nameOfUpload = async (start: (completion: Completion) => void, look: Look) => {
  let hasLeft = false;
  const progress = context.objectStorage.store.rxState().subscribe(state => {
    hasLeft ||= state.progress !== null;
  });
  try {
    await finished(start);
    return context.objectStorage.selectors.files[0] ?? '';
  } catch (error) {
    const found =
      hasLeft && isAnswerLost(error)
        ? await within(QUICK_REQUEST_TIME, answerTo(look)).catch(ignoreFailure)
        : undefined;
    if (found === undefined) {
      throw error;
    }
    return found;
  } finally {
    progress.unsubscribe();
  }
};

/** What was given up may still arrive; the member then sees it without asking. */
const showLateUpload = async (path: string) => {
  const isSameMember = Flux.shared().followMember();
  if ((await lateUploads(path)) && isSameMember()) {
    context.user.media.actions.get();
    context.user.profile.actions.get();
  }
};

/** Adds a photo or video to the member's own. */
export const uploadFile = async (file: UploadFile, tags: string[]) => {
  const {media} = context.user;
  const path = pathOfOwn(file.mediatype);
  const known = media.selectors.media?.map(({basename}) => basename);
  const lookForNew = async () => {
    await finished(done => media.actions.get(done));
    // By its shape, the first tag: another phone may have added something, too.
    const added = media.selectors.media?.find(
      ({basename, tags: given}) => !known?.includes(basename) && given?.includes(tags[0] ?? ''),
    );
    if (!known || !added) {
      return undefined;
    }
    endLateUpload(path);
    return added.basename;
  };
  try {
    return await nameOfUpload(
      done => context.objectStorage.actions.post(path, file, tags, done),
      lookForNew,
    );
  } catch (error) {
    showLateUpload(path);
    throw error;
  }
};

/** A selfie that proves who the member is is on no list, but it changes the verification. */
export const uploadSelfie = (file: UploadFile) => {
  const {actions, selectors} = context.user.tags;
  // Who is asked for another selfie may be verified still, whether it arrives or not.
  const wasVerified = selectors.verification === VerificationTag.Verified;
  return nameOfUpload(
    done => context.objectStorage.actions.put('', file, [], done),
    async () => {
      await finished(done => actions.fetchUserVerificationTag(done));
      const {verification} = selectors;
      const hasArrived =
        verification === VerificationTag.InProgress ||
        (verification === VerificationTag.Verified && !wasVerified);
      return hasArrived ? '' : undefined;
    },
  );
};
