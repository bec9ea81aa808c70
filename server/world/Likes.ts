import {UserEventType, UserTagType} from '@/api/enumerations';
import {conflict, notFound, Refusal} from '../errors';
import type {WorldMember} from './members';
import type {World} from './World';

const LIKES_A_DAY = 20;
const LIKES_A_DAY_WITH_PREMIUM = 50;

const refused = (reason: 'likesPerDay' | 'popularUser', desc: string) =>
  new Refusal(402, 'likes', desc, {reason});

const isSubscriber = (member: WorldMember) => member.tags.has(UserTagType.Subscription);

/** Likes, the matches that come of them, and blocks. */
export class Likes {
  /** Hears of every like that arrives. */
  onGiven: (from: WorldMember, to: WorldMember) => void = () => {};
  /** Likes given today by each member. */
  private readonly today = new Map<string, {day: string; count: number}>();
  /** Likes of members who still have to verify themselves, by member. */
  private readonly delayed = new Map<string, Set<string>>();

  constructor(private readonly world: World) {}

  /** A like as a member asks for it: within the day's likes, and held back until verification. */
  give(from: WorldMember, to: WorldMember) {
    if (this.isGiven(from.id, to.id)) {
      return;
    }
    const {relations} = this.world;
    if (relations.isBlocked(from.id, to.id)) {
      throw notFound('user');
    }
    if (to.isPopular && !isSubscriber(from) && !relations.likes(to.id, from.id)) {
      throw refused('popularUser', 'Popular members can be liked with premium.');
    }
    this.spend(from);
    if (from.verification === 'required') {
      const held = this.delayed.get(from.id) ?? new Set();
      this.delayed.set(from.id, held.add(to.id));
    } else {
      this.accept(from, to);
    }
  }

  /** The like arrives, whatever the limits. `text` is a message that came along with it. */
  accept(from: WorldMember, to: WorldMember, text?: string, at?: Date) {
    const {relations, feed} = this.world;
    if (relations.likes(from.id, to.id) || relations.isBlocked(from.id, to.id)) {
      return;
    }
    relations.put(from.id, to.id, UserTagType.Like);
    const isMatch = relations.likes(to.id, from.id);
    // Clients ask for the relation when they hear of the like, so the match has to stand by then.
    if (isMatch) {
      relations.match(from.id, to.id);
    }
    const parties = {'sender-id': from.id, 'recipient-id': to.id};
    feed.add({
      holder: from.id,
      user: to.id,
      type: UserEventType.MyLike,
      payload: parties,
      stale: true,
      silent: true,
      at,
    });
    feed.add({
      holder: to.id,
      user: from.id,
      type: UserEventType.Like,
      payload: {...parties, meta: text ? {'message-text': text} : {}},
      at,
    });
    if (isMatch) {
      this.openContact(from.id, to.id, parties);
      this.openContact(to.id, from.id, parties);
    }
    this.onGiven(from, to);
  }

  /** Given already, even if it is still held back. */
  isGiven(from: string, to: string) {
    return this.world.relations.likes(from, to) || this.isHeldBack(from, to);
  }

  isHeldBack(from: string, to: string) {
    return this.delayed.get(from)?.has(to) ?? false;
  }

  delayedOf(member: WorldMember): WorldMember[] {
    return [...(this.delayed.get(member.id) ?? [])].flatMap(id => this.world.members.get(id) ?? []);
  }

  release(member: WorldMember) {
    const held = this.delayedOf(member);
    this.delayed.delete(member.id);
    held.forEach(other => this.accept(member, other));
  }

  block(from: WorldMember, to: WorldMember) {
    const {relations, feed, dialogs} = this.world;
    if (relations.has(from.id, to.id, UserTagType.Blocked)) {
      throw conflict('user', 'You have blocked this member already.');
    }
    relations.put(from.id, to.id, UserTagType.Blocked);
    relations.separate(from.id, to.id);
    this.delayed.get(from.id)?.delete(to.id);
    this.delayed.get(to.id)?.delete(from.id);
    feed.removePair(from.id, to.id);
    dialogs.remove(from.id, to.id);
  }

  private openContact(holder: string, user: string, parties: object) {
    const known = this.world.feed.find(holder, UserEventType.Contact, user);
    // Two who write to each other already keep their last message in the list.
    if (!known || known.payload.meta.deleted) {
      this.world.feed.add({
        holder,
        user,
        type: UserEventType.Contact,
        payload: {...parties, text: '', 'text-id': 'match-added'},
      });
    }
  }

  private spend(member: WorldMember) {
    const day = new Date().toISOString().slice(0, 10);
    const known = this.today.get(member.id);
    const count = known?.day === day ? known.count : 0;
    if (count < (isSubscriber(member) ? LIKES_A_DAY_WITH_PREMIUM : LIKES_A_DAY)) {
      this.today.set(member.id, {day, count: count + 1});
    } else if (member.boughtLikes > 0) {
      member.boughtLikes -= 1;
    } else {
      throw refused('likesPerDay', 'You have used all likes of today.');
    }
  }
}
