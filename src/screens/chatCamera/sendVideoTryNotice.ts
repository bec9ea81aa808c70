import {api} from '@/api';
import {Flux} from '@/core/flux';
import {logFailure} from '@/core/guard';
import {Persistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';

const KEY = PersistenceKeys.SafeModeNotificationSentForUser;

/** One at a time: each reads the stored list and writes it back. */
let lastNotice: Promise<unknown> = Promise.resolve();

/** Tells another member, once from this device, that their safe mode has held a video back. */
export const sendVideoTryNotice = (userId: string, sendText: () => void) => {
  const isSameMember = Flux.shared().followMember();
  const stored = Persistence.shared(PersistenceScopes.Chats, api.userId);

  lastNotice = lastNotice
    .then(async () => {
      const told = await stored.loadAsync(KEY);
      if (told?.[userId] || !isSameMember()) {
        return;
      }
      sendText();
      api.notifications.video
        .safeMode(api.userId, userId)
        .post()
        .catch(logFailure('Telling of a video that was held back'));
      await stored.storeAsync(KEY, {...told, [userId]: true});
    })
    .catch(logFailure('Noting who knows of a video that was held back'));
};
