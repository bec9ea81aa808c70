import {RedevuEvents} from '@/analytics/RedevuEvents';
import {api, axiosErrorAdapter, isFinalRefusal, UserTagType} from '@/api';
import {Flux} from '@/core/flux';
import {makeTurns} from '@/core/inTurn';
import {Persistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {singleton} from '@/core/singleton';
import {unlessDone} from '@/core/unlessDone';
import {context} from '@/stores/context';
import {untilAnswered} from '@/stores/shared/untilAnswered';

const ALREADY_BLOCKED = 409;
/** So long a report may take before its member hears of the block alone. */
const LONGEST_WAIT = 2000;

const removeFromLists = (userId: string) => {
  context.feed.actions.removeUserFromList({userId});
  context.likes.actions.removeLikeFromStore(userId);
  context.contacts.actions.removeContactFromStore({userId});
  context.profileVisitors.actions.deleteProfileVisitorFromStore(userId);
};

/** Blocks and reports in the name of one member. */
export class UserBlocking {
  static readonly shared = singleton((memberId: string) => new UserBlocking(memberId));

  private readonly inTurn = makeTurns();

  constructor(private readonly memberId: string) {}

  /** The other member leaves all lists at once, whatever the server will say. */
  async blockUser(userId: string) {
    const isSameMember = Flux.shared().followMember();
    removeFromLists(userId);
    this.inTurn(() => this.remember(userId));

    const {tags} = api.user(this.memberId).targeted(userId);
    // Nobody can try again: the member has left all lists.
    await unlessDone(
      tags.post({tag: UserTagType.Blocked}),
      async error =>
        axiosErrorAdapter(error).status === ALREADY_BLOCKED ||
        (await tags.get()).data.includes(UserTagType.Blocked),
    );
    if (isSameMember()) {
      // A list that was loaded before the server had the block has brought the member back.
      removeFromLists(userId);
    }
  }

  /**
   * Settles once the server has taken or refused the report; until then it is sent again and again.
   * Not through `Redevu`, which would put the reporter's id in "user-id" and tell of no failure.
   */
  reportUser(userId: string, content: string | undefined, review?: string) {
    const records = api.redevu(RedevuEvents.UserReport);
    return new Promise<void>((resolve, reject) => {
      untilAnswered(done =>
        records.add({'user-id': userId, content, review}).then(
          () => resolve(),
          failure => {
            const error = axiosErrorAdapter(failure);
            if (isFinalRefusal(error)) {
              reject(error);
            } else {
              done(error);
            }
          },
        ),
      );
    });
  }

  /**
   * Both at once: whoever reports somebody must be safe from him now. The block takes away the chat and
   * the profile, and with them the way to report again, so the report goes on by itself. Tells whether
   * it has arrived already.
   */
  async reportAndBlockUser(userId: string, content: string | undefined, review?: string) {
    const report = this.reportUser(userId, content, review).then(() => true);
    const silence = new Promise<boolean>(resolve => setTimeout(resolve, LONGEST_WAIT, false));
    const [hasArrived] = await Promise.all([
      Promise.race([report, silence]),
      this.blockUser(userId),
    ]);
    return hasArrived;
  }

  private async remember(userId: string) {
    const storage = Persistence.shared(PersistenceScopes.UserBlocking, this.memberId);
    const stored = await storage.loadAsync(PersistenceKeys.BlockedUsers);
    const ids = typeof stored === 'string' ? stored.split(',').filter(Boolean) : [];
    await storage.storeAsync(PersistenceKeys.BlockedUsers, [...ids, userId].join(','));
  }
}
