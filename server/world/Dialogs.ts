/*
 * Keeps the chats of all members and carries each change to the people, lists and balances it
 * concerns. A new message comes in through `post`, which charges the sender, or `write`, which
 * does not; both go on to `store`, which appends it to its `Dialog`, announces it and, if it was
 * delivered, updates the chats lists, sends a push and calls `onDelivered`. `restore` uses the
 * same `append` but stays silent. Later changes look the message up with `message` and mostly end
 * in `announceUpdate`, which also refreshes the list entries.
 */
import {ApiMessageDeliveryStatus as Status, UserEventType} from '@/api/enumerations';
import {WsEventType} from '@/api/realtime/wsEventType';
import type {ServerGameState, ServerMessage, ServerMessageMeta} from '@/api/records';
import {forbidden, notFound, Refusal} from '../errors';
import {chatFolder} from '../media/UploadedMedia';
import {afterMove, gameStatusFor, questionFor} from './CardGame';
import {Dialog} from './Dialog';
import type {WorldMember} from './members';
import {isCounted, isOpenToMessages, messagePrice} from './messagePrice';
import {smallTalk} from './smallTalk';
import type {World} from './World';

/**
 * `append` moves `reference` into the meta of the stored message.
 */
export type Draft = {text: string; reference?: string; meta?: ServerMessageMeta};
/**
 * `at` is in milliseconds, like `Date.now()`.
 */
export type PastMessage = Draft & {sender: string; at: number; isUnread?: boolean};

const MINUTE = 60 * 1000;

/** The pair behind every dialog address: the numerically lower id comes first. */
export const dialogPair = (a: string, b: string): [string, string] =>
  Number(a) < Number(b) ? [a, b] : [b, a];

/** All chats: who pays for a message and who hears of it. */
export class Dialogs {
  /** Hears of every message that arrives. */
  onDelivered: (message: ServerMessage) => void = () => {};
  /**
   * Both directions share one key: for 10 and 9, `dialogPair` gives 9 and 10, so the key is `9:10`
   * whoever asks. Comparing the ids as text would put 10 first.
   */
  private readonly dialogs = new Map<string, Dialog>();

  constructor(private readonly world: World) {}

  /**
   * Only looks; unlike `open` it leaves no empty dialog behind.
   */
  find(a: string, b: string): Dialog | undefined {
    return this.dialogs.get(dialogPair(a, b).join(':'));
  }

  /** Whether anything was ever delivered between the two. */
  isKnown(a: string, b: string) {
    return this.find(a, b)?.isKnown ?? false;
  }

  /**
   * Without a chat the page is empty. `omit` counts only messages that the reader can see.
   */
  page(reader: string, other: string, omit = 0, select = 30): ServerMessage[] {
    return this.find(reader, other)?.page(reader, omit, select) ?? [];
  }

  lastFrom(sender: string, recipient: string): ServerMessage {
    const message = this.find(sender, recipient)?.lastFrom(sender);
    if (!message) {
      throw notFound('message');
    }
    return message;
  }

  /** A message that comes with a known tag is a second try and takes the place of the first. */
  post(sender: WorldMember, recipient: string, draft: Draft & {tag: string}): ServerMessage {
    // Opens the dialog even if the message fails afterwards, so that the failed try is kept and
    // its tag is found next time.
    const former = this.open(sender.id, recipient).findTag(draft.tag);
    if (former?.status === Status.Delivered) {
      // The answer to the first try was lost: it has been paid for and counted.
      former.text = draft.text;
      // Both members hear of the message again, but it keeps its id, time and place.
      this.announce(former);
      return former;
    }
    // Price and status are settled before storing, because `append` counts the message and so
    // changes what the dialog knows.
    const price = messagePrice(this.world, sender, recipient, draft.meta);
    const status = this.statusOf(sender, recipient, price);
    if (status === Status.Delivered) {
      // Only a delivered message costs anything. At a price of 10 a balance of 8 leaves the
      // message unpaid and the 8 untouched, while a balance of exactly 10 is enough.
      this.world.purse.change(sender, -price);
    }
    // A repeated message keeps its former id; a first try passes undefined, and `append` then
    // takes a new one.
    return this.store(sender.id, recipient, draft, status, former?.id);
  }

  /** What the server's own members write is never charged. */
  write(sender: string, recipient: string, draft: Draft): ServerMessage {
    // A block in the way does not throw: the message is stored as failed, and only its sender
    // hears of it.
    const isCut = this.world.relations.isBlocked(sender, recipient);
    const tag = `${sender}_${this.world.nextId()}`;
    return this.store(sender, recipient, {...draft, tag}, isCut ? Status.Failed : Status.Delivered);
  }

  edit(editor: string, other: string, id: number, text: string) {
    const {dialog, message} = this.message(editor, other, id);
    if (message.sender !== editor) {
      throw forbidden('message');
    }
    message.text = text;
    message.meta = {...message.meta, edited: true};
    this.announceUpdate(dialog, message);
  }

  /** Either member may delete a message; the application shows it according to who did. */
  delete(deleter: string, other: string, id: number) {
    const {dialog, message} = this.message(deleter, other, id);
    // Only a mark is set. The message stays in the dialog with its text and can still be its last
    // one, although `lastFrom` passes over it.
    message.meta = {...message.meta, deletedBy: deleter, 'deleted-by': deleter};
    this.announceUpdate(dialog, message);
  }

  read(reader: string, other: string, id: number) {
    const {dialog, message} = this.message(reader, other, id);
    // Nothing is sent when the reader wrote the message or when nothing was unread, so reading
    // twice causes one event.
    if (message.recipient !== reader || !dialog.read(message)) {
      return;
    }
    this.world.send(other, WsEventType.MessagesSeen, {sender: other, recipient: reader});
    // The list entries show the last message. If the reader wrote that one, `seen` would speak of
    // the wrong message, so it is left alone.
    if (dialog.last?.sender === other) {
      for (const contact of this.contacts(dialog)) {
        contact.payload.seen = true;
      }
    }
  }

  /** The recipient has opened a medium that does not stay. */
  disappear(viewer: string, other: string, id: number) {
    const {dialog, message} = this.message(viewer, other, id);
    const {reference, ...meta} = message.meta ?? {};
    if (message.recipient !== viewer) {
      throw forbidden('message');
    }
    // The reference is already split off here, but `message.meta` has not changed yet, so a
    // refusal leaves the message as it was.
    if (typeof meta.deleteAfter !== 'number') {
      throw new Refusal(400, 'meta', 'This message stays in the chat.');
    }
    // Already opened once; the file is gone or its timer is running.
    if (!reference) {
      return;
    }
    // Taken away before the wait, so that a second opening in the meantime ends above and does not
    // delete twice.
    message.meta = meta;
    const finish = () => {
      // Strips a leading scheme with its three slashes, which leaves the name of the file in the
      // chat's folder.
      const basename = reference.replace(/^\w+:\/\/\//, '');
      this.world.media.delete(chatFolder(viewer, other), basename);
      this.announceUpdate(dialog, message);
    };
    // The recipient's viewer closes on this event, so a long view has to last as long as it may.
    if (meta.deleteAfter < 1000) {
      finish();
    } else {
      // Clearing the world's timers, as a reset does, also drops a deletion that is still waiting.
      this.world.timers.after(meta.deleteAfter, finish);
    }
  }

  /** Pays for a message that has a price of its own; false when the balance is too small. */
  buy(buyer: WorldMember, seller: string, id: number): boolean {
    const {dialog, message} = this.message(buyer.id, seller, id);
    // A missing cost or null counts as 0. As a purchase sets the cost to null, buying again
    // returns true without a second charge.
    const cost = message.meta?.tariffication?.cost ?? 0;
    if (message.recipient !== buyer.id) {
      throw forbidden('message');
    }
    // A cost of 5 passes with a balance of 5 and fails with 4; then neither balance nor message
    // changes.
    if (cost > buyer.balance) {
      return false;
    }
    if (cost > 0) {
      this.world.purse.change(buyer, -cost);
      message.meta = {
        ...message.meta,
        tariffication: {...message.meta?.tariffication, paid: true, cost: null},
      };
      this.refreshContacts(dialog, message);
    }
    return true;
  }

  /** All messages go, for both; their entries in the chats lists stay and say so. */
  clear(member: string, other: string) {
    const dialog = this.find(member, other);
    if (!dialog) {
      return;
    }
    // Messages and game go, but the counts of delivered messages stay, so the two still count as
    // known to each other.
    dialog.clear();
    for (const contact of this.contacts(dialog)) {
      contact.payload = {...contact.payload, text: '', meta: {deleted: true}};
      contact.stack = 0;
    }
    this.announceRemoval(member, other, [member, other]);
  }

  /** Empties one member's side of every chat. */
  clearSideOf(member: string) {
    // Sends no event, and the other members keep their pages.
    this.of(member).forEach(dialog => dialog.clearFor(member));
  }

  /** Nothing is left of the chat, after a block. */
  remove(a: string, b: string) {
    // Drops the whole dialog with its counts, game and safe mode switch, and tells nobody. The
    // next message between the two starts from nothing.
    this.dialogs.delete(dialogPair(a, b).join(':'));
  }

  /** The member's account is gone. */
  forget(member: string) {
    for (const dialog of this.of(member)) {
      const other = dialog.otherThan(member);
      this.remove(member, other);
      // Only the other member is told.
      this.announceRemoval(member, other, [other]);
    }
  }

  gameStatus(member: string, other: string): ServerGameState {
    const dialog = this.find(member, other);
    // Counts outlive a cleared chat, so the game can be offered again at once. Without a dialog
    // this is false.
    const haveBothWritten = dialog?.members.every(id => dialog.deliveredBy(id) > 0) ?? false;
    return gameStatusFor(dialog?.game ?? {}, member, haveBothWritten);
  }

  /** Protects a chat between a woman and a man until she switches it off. */
  hasSafeMode(member: WorldMember, other: WorldMember) {
    // Before there is a dialog the switch is undefined, which counts as protected. The switch
    // belongs to the dialog, so removing the chat brings the protection back.
    return (
      member.gender !== other.gender &&
      !other.isAi &&
      other.id !== this.world.channel.operator &&
      !this.find(member.id, other.id)?.isSafeModeOff
    );
  }

  switchSafeModeOff(member: WorldMember, other: WorldMember) {
    // Where there is no safe mode, the call does nothing and raises no error.
    if (this.hasSafeMode(member, other)) {
      if (member.gender !== 'fem') {
        throw forbidden('safemode');
      }
      // `open` creates the dialog if needed, so the choice holds even before the first message.
      this.open(member.id, other.id).isSafeModeOff = true;
      this.world.send(other.id, WsEventType.SafeModeUpdated, {
        'sender-id': member.id,
        enabled: false,
      });
    }
  }

  /** Puts messages of earlier days into a chat. */
  restore(a: string, b: string, past: PastMessage[]): Dialog {
    // `past` has to be oldest first. A time that is not later than the one before is moved up:
    // 1000 followed by 900 becomes 1000 and 1001.
    const dialog = this.open(a, b);
    let unread = 0;
    for (const {sender, at, isUnread = false, ...draft} of past) {
      const tag = `${sender}_${this.world.nextId()}`;
      // Counts and game moves apply as for new messages, but nobody is charged, and neither an
      // event nor a push goes out.
      this.append(dialog, sender, {...draft, tag}, Status.Delivered, {at, read: !isUnread});
      unread += isUnread ? 1 : 0;
    }
    const {last} = dialog;
    // An empty past in a new dialog leaves no last message, and then no list entry is made.
    if (last) {
      const at = new Date(last.timestamp);
      const entry = {type: UserEventType.Contact, payload: toPayload(last), at};
      const {sender, recipient} = last;
      // The recipient of the last message gets the number of unread ones; the sender's entry below
      // is always stale, for one's own words are no news.
      this.world.feed.add({
        ...entry,
        holder: recipient,
        user: sender,
        stack: unread,
        stale: !unread,
      });
      this.world.feed.add({...entry, holder: sender, user: recipient, stale: true});
    }
    return dialog;
  }

  /** A chat with a long past, for tests. */
  seed(a: string, b: string, count: number) {
    const now = Date.now();
    this.restore(
      a,
      b,
      Array.from({length: count}, (_, index) => ({
        sender: index % 3 === 0 ? a : b,
        text: smallTalk(index),
        at: now - (count - index) * MINUTE,
      })),
    );
  }

  private open(a: string, b: string): Dialog {
    const pair = dialogPair(a, b);
    const dialog = this.dialogs.get(pair.join(':')) ?? new Dialog(pair);
    this.dialogs.set(pair.join(':'), dialog);
    return dialog;
  }

  private of(member: string) {
    return [...this.dialogs.values()].filter(dialog => dialog.members.includes(member));
  }

  private message(member: string, other: string, id: number) {
    const dialog = this.find(member, other);
    const message = dialog?.find(id);
    // Someone else's undelivered message gives the same answer as a missing one, so its existence
    // does not show.
    if (!dialog || !message || (message.sender !== member && message.status !== Status.Delivered)) {
      throw notFound('message');
    }
    return {dialog, message};
  }

  private statusOf(sender: WorldMember, recipient: string, price: number): Status {
    const other = this.world.members.get(recipient);
    // Checked before the price: a message to an unknown or blocked member fails whatever the
    // balance is.
    if (!other || this.world.relations.isBlocked(sender.id, recipient)) {
      return Status.Failed;
    }
    // Only AI members can refuse this way, and a refusal looks the same as too small a balance:
    // Unpaid.
    const isRefused = other.isAi && !isOpenToMessages(this.world, other, sender);
    return isRefused || price > sender.balance ? Status.Unpaid : Status.Delivered;
  }

  private store(
    sender: string,
    recipient: string,
    draft: Draft & {tag: string},
    status: Status,
    id?: number,
  ): ServerMessage {
    const dialog = this.open(sender, recipient);
    const message = this.append(dialog, sender, draft, status, {id});
    this.announce(message);
    if (status === Status.Delivered) {
      const {feed} = this.world;
      const contact = feed.find(recipient, UserEventType.Contact, sender);
      if (contact?.payload['text-id']) {
        // Until now the entry stood for the match, which is no unread message.
        contact.stack = 0;
      }
      const entry = {type: UserEventType.Contact, payload: toPayload(message)};
      feed.add({...entry, holder: recipient, user: sender});
      feed.add({...entry, holder: sender, user: recipient, stale: true});
      this.notify(message);
      // Comes last, so that a listener who writes back finds the message stored and both list
      // entries up to date.
      this.onDelivered(message);
    }
    return message;
  }

  private append(
    dialog: Dialog,
    sender: string,
    {tag, text, reference, meta}: Draft & {tag: string},
    status: Status,
    {id = this.world.nextId(), at, read = false}: {id?: number; at?: number; read?: boolean},
  ): ServerMessage {
    const recipient = dialog.otherThan(sender);
    const message: ServerMessage = {
      id,
      tag,
      sender,
      recipient,
      read,
      status,
      timestamp: dialog.nextTimestamp(at),
      text,
      meta: {...meta, ...(reference && {reference})},
    };
    // An undelivered message draws no card and does not count; it does so when a later try
    // succeeds.
    if (status === Status.Delivered) {
      if (meta?.game) {
        const {action} = meta.game;
        // Read before `afterMove` raises the count. The other way round, the first invitation
        // would show the second card.
        const question = questionFor(dialog.game, action);
        // Replaces the game data of the draft, so the question on the card comes from the server's
        // own deck.
        message.meta = {...message.meta, game: {action, ...(question && {text: question})}};
        dialog.game = afterMove(dialog.game, action, sender, recipient);
      }
      if (isCounted(meta)) {
        dialog.count(sender);
      }
    }
    // If the tag is known, `add` removes the earlier try, so a message sent again stands at the
    // end just once.
    dialog.add(message);
    return message;
  }

  /** To both; what was not delivered only to its sender. */
  private announce(message: ServerMessage) {
    const {sender, recipient, status, timestamp} = message;
    // Events carry whole seconds: 5999 becomes 5. The copy leaves the stored milliseconds alone,
    // which `nextTimestamp` needs to keep times apart.
    const payload = {...message, timestamp: Math.floor(timestamp / 1000)};
    for (const member of status === Status.Delivered ? [sender, recipient] : [sender]) {
      this.world.send(member, WsEventType.Message, payload);
    }
  }

  private notify({sender, recipient, text}: ServerMessage) {
    const [from, to] = [this.world.member(sender), this.world.member(recipient)];
    if (to.pushAddresses.length > 0) {
      this.world.push(to, {
        title: from.name,
        text: text || 'New message',
        importance: 'high',
        uri: `/dialogs/${sender}`,
      });
    }
  }

  private announceUpdate(dialog: Dialog, message: ServerMessage) {
    this.refreshContacts(dialog, message);
    const {sender, recipient, tag, text, meta} = message;
    const payload = {
      'sender-id': sender,
      'recipient-id': recipient,
      tag,
      text,
      meta,
      'is-last': dialog.last === message,
    };
    this.world.send(sender, WsEventType.MessageUpdated, payload);
    this.world.send(recipient, WsEventType.MessageUpdated, payload);
  }

  private announceRemoval(member: string, other: string, to: string[]) {
    const payload = {'sender-id': member, 'recipient-id': other, 'delete-all': true};
    to.forEach(id => this.world.send(id, WsEventType.MessagesRemoved, payload));
  }

  private refreshContacts(dialog: Dialog, message: ServerMessage) {
    // The entries show only the last message, so a change to an older one must not overwrite them.
    if (dialog.last === message) {
      for (const contact of this.contacts(dialog)) {
        // Merging keeps fields of the entry that `toPayload` does not set.
        contact.payload = {...contact.payload, ...toPayload(message)};
      }
    }
  }

  private contacts({members: [a, b]}: Dialog) {
    const {feed} = this.world;
    // Either entry can be missing. Callers change the found ones in place, so they have to be the
    // feed's own objects.
    return [feed.find(a, UserEventType.Contact, b), feed.find(b, UserEventType.Contact, a)].filter(
      contact => contact !== undefined,
    );
  }
}

/** The last message, as the chats lists show it. */
const toPayload = ({sender, recipient, text, read, meta = {}}: ServerMessage) => ({
  'sender-id': sender,
  'recipient-id': recipient,
  text,
  received: true,
  seen: read,
  meta,
});
