import {RedevuEvents} from '@/analytics/RedevuEvents';
import {api, axiosErrorAdapter, UserTagType} from '@/api';
import {Flux} from '@/core/flux';
import {makeTurns} from '@/core/inTurn';
import {Persistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {singleton} from '@/core/singleton';
import {unlessDone} from '@/core/unlessDone';
import {context} from '@/stores/context';

const ALREADY_BLOCKED = 409;

const removeFromLists = (userId: string) => {
  context.feed.actions.removeUserFromList({userId});
  context.likes.actions.removeLikeFromStore(userId);
  context.contacts.actions.removeContactFromStore({userId});
  context.profileVisitors.actions.deleteProfileVisitorFromStore(userId);
};

/** Blocks and reports in the name of one member. Each call resolves when the server has taken it. */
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

  /** Not through `Redevu`, which would put the reporter's id in "user-id" and tell of no failure. */
  async reportUser(userId: string, content: string | undefined, review?: string) {
    await api.redevu(RedevuEvents.UserReport).add({'user-id': userId, content, review});
  }

  /**
   * One after the other: a block takes away the chat and the profile, and with them the way to report
   * again what the server did not get.
   */
  async reportAndBlockUser(userId: string, content: string | undefined, review?: string) {
    await this.reportUser(userId, content, review);
    await this.blockUser(userId);
  }

  private async remember(userId: string) {
    const storage = Persistence.shared(PersistenceScopes.UserBlocking, this.memberId);
    const stored = await storage.loadAsync(PersistenceKeys.BlockedUsers);
    const ids = typeof stored === 'string' ? stored.split(',').filter(Boolean) : [];
    await storage.storeAsync(PersistenceKeys.BlockedUsers, [...ids, userId].join(','));
  }
}
