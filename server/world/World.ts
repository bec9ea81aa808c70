/*
 * Holds the state that requests work on: the members by id, and one instance of each part that
 * keeps or computes something about them. Parts built with `this` receive the world and can reach
 * one another through it, so callers need to pass only this object around. Events for a member's
 * client leave through `send`, mails and pushes through `onDelivery`, and tag changes should go
 * through `setTag` and `unsetTag`, which also tell the member about them.
 */
import {UserTagType} from '@/api/enumerations';
import {WsEventType} from '@/api/realtime/wsEventType';
import {notFound} from '../errors';
import {UploadedMedia} from '../media/UploadedMedia';
import {Channel} from './Channel';
import {Dialogs} from './Dialogs';
import {Draw} from './Draw';
import {EventStreams} from './EventStreams';
import {Feed} from './Feed';
import {Gifts} from './Gifts';
import {Habits} from './Habits';
import {Invites} from './Invites';
import {Likes} from './Likes';
import {Messaging} from './Messaging';
import {newMember, type WorldMember} from './members';
import {Persona} from './Persona';
import {Premium} from './Premium';
import {Purse} from './Purse';
import {Receipts} from './Receipts';
import {Relations} from './Relations';
import {Reviews} from './Reviews';
import {Search} from './Search';
import {Sessions} from './Sessions';
import {Timers} from './Timers';

/**
 * The state behind the requests. A restart or a reset throws it away and makes a new one, so
 * nothing may be kept outside it.
 */
export class World {
  readonly members = new Map<string, WorldMember>();
  readonly sessions = new Sessions();
  readonly streams = new EventStreams();
  readonly timers = new Timers();
  readonly relations = new Relations();
  /**
   * Fields are set from top to bottom, so a part that receives `this` gets a half-built world:
   * whatever is declared further down is still undefined while its constructor runs. It can keep
   * the reference, but must not read later fields until a method is called.
   */
  readonly feed = new Feed(this);
  readonly likes = new Likes(this);
  readonly reviews = new Reviews(this);
  readonly search = new Search(this);
  readonly purse = new Purse(this);
  readonly premium = new Premium(this);
  readonly gifts = new Gifts(this);
  readonly receipts = new Receipts(this);
  readonly invites = new Invites(this);
  readonly draw = new Draw(this);
  readonly dialogs = new Dialogs(this);
  readonly channel = new Channel(this);
  readonly persona = new Persona(this);
  readonly habits = new Habits(this);
  readonly media = new UploadedMedia();
  readonly messaging = new Messaging();
  /** Session tokens kept for a device, by its unique id. */
  readonly deviceTokens = new Map<string, string>();
  /** Mails and pushes; the request log shows them. */
  onDelivery: (kind: 'MAIL' | 'PUSH', to: string, body: unknown) => void = () => {};
  /**
   * The first id handed out is 1001, clear of the three-digit ids that the first chats refer to.
   */
  private lastId = 1000;

  nextId() {
    this.lastId += 1;
    return this.lastId;
  }

  /**
   * Throws instead of returning undefined; where a missing member is normal, as in `partnersOf`,
   * read `members` directly.
   */
  member(id: string): WorldMember {
    const member = this.members.get(id);
    if (!member) {
      throw notFound('user');
    }
    return member;
  }

  add(fields: Partial<WorldMember> & {id?: string} = {}): WorldMember {
    // An id in `fields` wins and leaves the counter untouched. Adding an id that exists already
    // replaces that member's record.
    const member = newMember(fields.id ?? String(this.nextId()), fields);
    this.members.set(member.id, member);
    return member;
  }

  byEmail(email: string): WorldMember | undefined {
    const wanted = email.trim().toLowerCase();
    // A scan in the order of adding, so the first match wins. Members without an email never
    // match, not even an empty text.
    return [...this.members.values()].find(member => member.email?.toLowerCase() === wanted);
  }

  send(memberId: string, type: WsEventType, payload?: unknown, author?: string) {
    this.streams.send(memberId, type, payload, author);
  }

  setTag(member: WorldMember, tag: UserTagType | string) {
    // Setting a tag twice sends one event, as only a real change is announced.
    if (!member.tags.has(tag)) {
      member.tags.add(tag);
      this.send(member.id, WsEventType.UserTagSet, {'user-id': member.id, tag});
    }
  }

  unsetTag(member: WorldMember, tag: UserTagType | string) {
    // `delete` returns true only when the tag was there, so removing an absent one stays silent.
    if (member.tags.delete(tag)) {
      this.send(member.id, WsEventType.UserTagUnset, {'user-id': member.id, tag});
    }
  }

  mail(member: WorldMember, subject: string, link?: string) {
    this.onDelivery('MAIL', member.email ?? member.id, {subject, link});
  }

  /** Pushes go to members who take them; `notifications.disabled` turns them off. */
  push(member: WorldMember, fields: Record<string, string>) {
    if (!member.tags.has(UserTagType.NotificationsDisabled)) {
      // Reported once for each push, even when the member has no address to send it to.
      this.onDelivery('PUSH', member.id, fields);
      for (const {address, channel} of member.pushAddresses) {
        if (channel === 'cloudmessages') {
          this.messaging.send(address.replace(/@\w+$/, ''), fields);
        }
      }
    }
  }
}
