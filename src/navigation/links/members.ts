import {isDropped} from '@/core/dropped';
import {type Completion, finished} from '@/core/flux';
import {logFailure} from '@/core/guard';
import {imageCache} from '@/platform/imageCache';
import {context} from '@/stores/context';

/** Whatever the answer; only a wait that was dropped with its member rejects. */
const ended = (run: (done: Completion) => void) =>
  finished(run).catch(error => (isDropped(error) ? Promise.reject(error) : undefined));

const fetchUser = (id: string) => ended(done => context.users.actions.fetchUser(id, done));

const fetchDistance = (id: string) =>
  ended(done => context.users.actions.fetchDistanceToUser(id, done));

/** Opens something about a member after their record was asked for, whatever the answer. */
export const afterFetch = (id: string, open: () => void) => {
  fetchUser(id).then(open).catch(logFailure('Opening a member'));
};

/** The member's id once everything that a card shows is there; nothing for one who is not. */
const preloadUser = async (id: string) => {
  const {selectors} = context.users;
  if (!selectors.users[id]) {
    await fetchUser(id);
  }
  const user = selectors.users[id];
  if (!user) {
    return undefined;
  }
  const photo = selectors.userMediaSources[id]?.thumbnailMedia;
  if (photo) {
    imageCache.preload([photo.isSpicy ? photo.sourceBlurred : photo.source]);
  }
  if (!user.distance) {
    await fetchDistance(id);
  }
  return id;
};

/** Those of the members who exist, in their order and each once. It rejects when dropped. */
export const preloadUsers = async (ids: string[]) => {
  const found = await Promise.all([...new Set(ids)].map(preloadUser));
  return found.filter(id => id !== undefined);
};
