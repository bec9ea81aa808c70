import {imageCache} from '@/platform/imageCache';
import {context} from '@/stores/context';

type Report = {isLoading?: boolean} | undefined;

/** Asks for a member's record; `done` runs once, when the request has ended. */
const fetchUser = (id: string) =>
  new Promise<void>(resolve =>
    context.users.actions.fetchUser(id, report => {
      if (!(report as Report)?.isLoading) {
        resolve();
      }
    }),
  );

/** Opens something about a member after their record was asked for, whatever the answer. */
export const afterFetch = (id: string, open: () => void) => {
  fetchUser(id).then(open);
};

const fetchDistance = (id: string) =>
  new Promise<void>(resolve => context.users.actions.fetchDistanceToUser(id, () => resolve()));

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
  const photo = selectors.userMediaSources[id]?.thumbnailMedia?.source;
  if (photo) {
    imageCache.preload([photo]);
  }
  if (!user.distance) {
    await fetchDistance(id);
  }
  return id;
};

/** Those of the members who exist, in their order and each once. It never fails. */
export const preloadUsers = async (ids: string[]) => {
  const found = await Promise.all([...new Set(ids)].map(preloadUser));
  return found.filter(id => id !== undefined);
};
