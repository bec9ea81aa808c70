import {UserTagType} from '@/api/enumerations';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {DROPPED, isDropped} from '@/core/dropped';
import {finished} from '@/core/flux';
import {ignoreFailure} from '@/core/guard';
import {feedBannerShouldHideTrigger} from '@/core/state';
import {resetWithMember} from '@/core/state/memberValues';
import {unlessDone} from '@/core/unlessDone';
import {removePushAddresses} from '@/services/pushTokens/pushAddresses';
import {context} from '@/stores/context';
import {getUserId} from '@/stores/identity/getUserId';
import {askForTag} from '@/stores/tags/askForTag';

const putTag = (tag: UserTagType) =>
  unlessDone(
    finished(done => context.user.tags.actions.applyUserTag(tag, done)),
    () => askForTag(tag),
  );
const deleteTag = (tag: UserTagType) =>
  unlessDone(
    finished(done => context.user.tags.actions.deleteUserTag(tag, done)),
    async () => !(await askForTag(tag)),
  );

/** The tag comes first: without it the addresses would be registered again at the next start. */
export const turnNotificationsOff = async () => {
  await putTag(UserTagType.NotificationsDisabled);
  await removePushAddresses(getUserId());
};

type Step = () => Promise<void>;

let running: Promise<unknown> = Promise.resolve();
let lastWish: object | undefined;
resetWithMember(() => {
  running = Promise.resolve();
  lastWish = undefined;
});

/**
 * Wishes take turns, so that the server ends at the last one; one that is overtaken is dropped.
 * The caller waits for the change only. What follows it tells the member itself when it fails.
 */
const inTurn = (change: Step, followUp?: Step) => {
  const wish = {};
  lastWish = wish;
  const dropIfOvertaken = () => {
    if (lastWish !== wish) {
      throw DROPPED;
    }
  };
  const changed = running.then(dropIfOvertaken).then(change);
  running = changed
    .then(followUp, ignoreFailure)
    .catch(error => isDropped(error) || showSomethingWentWrongAlert());
  return changed.finally(dropIfOvertaken);
};

export const hideAccount = async () => {
  await inTurn(() => putTag(UserTagType.Hidden), turnNotificationsOff);
  feedBannerShouldHideTrigger.setShouldHide(false);
};

/**
 * The push addresses register themselves again once the first tag has gone. The other one goes last:
 * nothing else switches pushes on, so whoever is broken off in between must find the account hidden.
 */
export const unhideAccount = () =>
  inTurn(async () => {
    await deleteTag(UserTagType.NotificationsDisabled);
    await deleteTag(UserTagType.Hidden);
  });
