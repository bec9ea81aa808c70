import {UserEventType} from '@/api/enumerations';
import {WsEventType} from '@/api/realtime/wsEventType';
import type {ServerUserEvent, ServerUserEventPayload} from '@/api/records';
import type {WorldMember} from './members';
import {distanceBetween, eventMember} from './records';
import type {World} from './World';

type Entry = {holder: string; user: string; order: number; event: ServerUserEvent};

type NewEntry = {
  /** Whose feed it is. */
  holder: string;
  /** The other member, for a like given as well. */
  user: string;
  type: UserEventType;
  /** Takes the place of the former one; without it that one stays. */
  payload?: Partial<ServerUserEventPayload>;
  /** How many unseen items come with it. */
  stack?: number;
  /** The holder knows of it already, such as a message of their own. */
  stale?: boolean;
  /** Does not tell the holder. */
  silent?: boolean;
  at?: Date;
};

const LIFETIME = '30.00:00:00';

/**
 * What happened to each member: contacts, likes, visits. There is one entry for each type and
 * pair of members. Entries stand in the order of their last change, so that neither adding one
 * nor reading a page has to sort.
 */
export class Feed {
  private readonly entries = new Map<string, Map<UserEventType, Map<string, Entry>>>();
  private readonly byId = new Map<number, Entry>();
  private order = 0;

  constructor(private readonly world: World) {}

  add({
    holder,
    user,
    type,
    payload,
    stack = 1,
    stale = false,
    silent,
    at,
  }: NewEntry): ServerUserEvent {
    const known = this.entry(holder, type, user);
    const isMyLike = type === UserEventType.MyLike;
    const event: ServerUserEvent = {
      'event-id': known?.event['event-id'] ?? this.world.nextId(),
      type,
      timestamp: (at ?? new Date()).toISOString(),
      ttl: LIFETIME,
      stale,
      stack: stale ? 0 : (known?.event.stack ?? 0) + stack,
      // The record names the liked member first, in the liker's own list too.
      'holder-id': isMyLike ? user : holder,
      'user-id': isMyLike ? holder : user,
      payload: payload
        ? {...payload, meta: payload.meta ?? {}}
        : (known?.event.payload ?? {meta: {}}),
    };
    this.order += 1;
    const entry = {holder, user, order: this.order, event};
    const ofType = this.ofType(holder, type);
    ofType.delete(user);
    ofType.set(user, entry);
    this.byId.set(event['event-id'], entry);
    if (!silent) {
      this.world.send(holder, WsEventType.UserEventsAdded, this.present(entry));
    }
    return event;
  }

  /** The entry itself: what is changed in it shows in the next answer. */
  find(holder: string, type: UserEventType, user: string): ServerUserEvent | undefined {
    return this.entry(holder, type, user)?.event;
  }

  /** Newest first. */
  list(holder: string, types: UserEventType[]): ServerUserEvent[] {
    return this.sorted(holder, types).map(entry => entry.event);
  }

  /** The ids of the other members, newest entry first. */
  usersOf(holder: string, types: UserEventType[]): string[] {
    return this.sorted(holder, types).map(entry => entry.user);
  }

  count(holder: string, types: UserEventType[]) {
    return types.reduce((sum, type) => sum + (this.entries.get(holder)?.get(type)?.size ?? 0), 0);
  }

  see(holder: string, eventId: number) {
    const entry = this.byId.get(eventId);
    if (entry?.holder === holder) {
      entry.event.stale = true;
      entry.event.stack = 0;
      this.world.send(holder, WsEventType.UserEventsStaled, {
        type: entry.event.type,
        'user-id': entry.user,
      });
    }
  }

  remove(holder: string, eventId: number) {
    const entry = this.byId.get(eventId);
    if (entry?.holder === holder) {
      this.drop(entry);
      this.tellRemoved(entry);
    }
  }

  /** Nothing is left between the two. `a` asked for it, so only `b` is told. */
  removePair(a: string, b: string) {
    for (const [holder, user] of [
      [a, b],
      [b, a],
    ] as const) {
      for (const ofType of this.entries.get(holder)?.values() ?? []) {
        const entry = ofType.get(user);
        if (entry) {
          this.drop(entry);
          if (holder === b) {
            this.tellRemoved(entry);
          }
        }
      }
    }
  }

  /** Empties one member's feed; the other members keep their entries. */
  clear(holder: string) {
    for (const ofType of this.entries.get(holder)?.values() ?? []) {
      for (const entry of ofType.values()) {
        this.byId.delete(entry.event['event-id']);
      }
    }
    this.entries.delete(holder);
  }

  /** The member's account is gone, and with it every entry about them. */
  forget(member: string) {
    this.clear(member);
    for (const feed of this.entries.values()) {
      for (const ofType of feed.values()) {
        const entry = ofType.get(member);
        if (entry) {
          this.drop(entry);
        }
      }
    }
  }

  /** Entries with the other member's record, which is made for the page's few alone. */
  page(
    holder: WorldMember,
    types: UserEventType[],
    {omit, select, isNearestFirst}: {omit: number; select: number; isNearestFirst?: boolean},
  ): ServerUserEvent[] {
    const {members} = this.world;
    const entries = this.sorted(holder.id, types);
    if (isNearestFirst) {
      const distances = new Map(
        entries.map(entry => {
          const user = members.get(entry.user);
          return [entry, (user && distanceBetween(holder, user)) ?? Number.MAX_VALUE];
        }),
      );
      entries.sort((a, b) => (distances.get(a) ?? 0) - (distances.get(b) ?? 0));
    }
    return entries.slice(omit, omit + select).map(entry => {
      const user = members.get(entry.user);
      const details = user && {'user-details': eventMember(this.world, holder.id, user)};
      return {...this.present(entry), ...details};
    });
  }

  /** What depends on the two members now, and not on when the entry was made. */
  private present({holder, user, event}: Entry): ServerUserEvent {
    return {
      ...event,
      payload: {
        ...event.payload,
        'i-liked': this.world.relations.likes(holder, user),
        'dialogs-known': this.world.dialogs.isKnown(holder, user),
      },
    };
  }

  private sorted(holder: string, types: UserEventType[]): Entry[] {
    const lists = types.map(type => [...(this.entries.get(holder)?.get(type)?.values() ?? [])]);
    const entries = lists.flat();
    return lists.length === 1 ? entries.reverse() : entries.sort((a, b) => b.order - a.order);
  }

  private entry(holder: string, type: UserEventType, user: string) {
    return this.entries.get(holder)?.get(type)?.get(user);
  }

  private ofType(holder: string, type: UserEventType) {
    const feed = this.entries.get(holder) ?? new Map<UserEventType, Map<string, Entry>>();
    this.entries.set(holder, feed);
    const ofType = feed.get(type) ?? new Map<string, Entry>();
    feed.set(type, ofType);
    return ofType;
  }

  private drop({holder, user, event}: Entry) {
    this.entries.get(holder)?.get(event.type)?.delete(user);
    this.byId.delete(event['event-id']);
  }

  private tellRemoved({holder, event}: Entry) {
    this.world.send(holder, WsEventType.UserEventsRemoved, {
      type: event.type,
      'holder-id': event['holder-id'],
      'user-id': event['user-id'],
    });
  }
}
