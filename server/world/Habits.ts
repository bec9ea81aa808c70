/*
 * Makes the members of the world act by themselves: they return likes, answer messages, play the
 * card game and turn up every two minutes. Likes and messages arrive through the two callbacks set
 * in the constructor, and most reactions are planned with `later`, which checks again whether the
 * habits are on. Answers go out through the dialogs, while `turns` and `waiting` hold what has to
 * be remembered for a pair of members between messages. `act` stands apart as a direct way to make
 * a member do one deed, and the rounds use it too.
 */
import {CardGameAction, UserEventType} from '@/api/enumerations';
import {WsEventType} from '@/api/realtime/wsEventType';
import type {ServerMessage, ServerMessageMeta} from '@/api/records';
import {trendingGifs} from '../data/gifs';
import {STICKERS} from '../data/stickers';
import {answersTo} from './CardGame';
import type {Draft} from './Dialogs';
import type {WorldMember} from './members';
import {answerTo, answerToPhoto} from './smallTalk';
import type {World} from './World';

type Game = NonNullable<ServerMessageMeta['game']>;

/**
 * The type of `does` is derived from this list, so a deed added here also needs its case in `act`.
 */
export const DEEDS = [
  'write',
  'like',
  'visit',
  'online',
  'read',
  'edit',
  'delete',
  'delete-chat',
] as const;

export type Deed = {
  member: string;
  does: (typeof DEEDS)[number];
  to: string;
  text?: string;
  meta?: ServerMessageMeta;
};

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const PRESENT_FOR = 30 * MINUTE;

/** The last digit of the id decides how a member behaves. */
const characterOf = ({id}: WorldMember) => {
  // An id that doesn't end in a digit gives NaN, which yields the ordinary character: it likes
  // back, answers and plays, but neither sends media nor blocks.
  const digit = Number(id.at(-1));
  return {
    likesBack: digit !== 7,
    answers: digit !== 6,
    plays: digit !== 7,
    sendsMedia: digit === 8,
    blocks: digit === 9,
  };
};

const mediumFor = ({id}: WorldMember, turn: number, origin: string): Draft => {
  const name = `${id}-${turn}`;
  // The kind repeats every five turns, while the name in a photo or video holds the full turn:
  // turns 0 and 5 of member 128 give `photo-128-0` and `photo-128-5`.
  switch (turn % 5) {
    case 0:
      return {text: '', reference: `photo:///photo-${name}.jpg`, meta: {deleteAfter: null}};
    case 1:
      return {
        text: '',
        reference: `video:///video-${name}.mp4`,
        meta: {deleteAfter: null, video: {isLoop: false, hasSound: true, duration: 6000}},
      };
    case 2:
      return {text: '', reference: `photo:///secret-${name}.jpg`, meta: {deleteAfter: 5000}};
    case 3:
      return {
        text: 'Sticker',
        reference: `sticker:///${STICKERS[turn % STICKERS.length]?.stickerId}`,
      };
    default: {
      const gifs = trendingGifs();
      const gif = gifs[turn % gifs.length];
      return {
        text: 'Gif',
        reference: `giphy:///${origin}/v1/gifs/${gif?.id}/downsized.gif`,
        meta: {aspectRatio: gif?.aspectRatio},
      };
    }
  }
};

/** What members do by themselves. */
export class Habits {
  /** Where clients reach this server, since messages hold the whole address of a GIF. */
  origin = '';
  private isOn = false;
  /**
   * Does nothing until a round is planned, so the setter can call it without a check.
   */
  private stopRound = () => {};
  /**
   * When the habits were last turned on; being online before that doesn't count as present.
   */
  private since = 0;
  private round = 0;
  /** Answers given so far and messages that wait for one, by pair of members. */
  private readonly turns = new Map<string, number>();
  private readonly waiting = new Map<string, ServerMessage>();

  /**
   * The callbacks look at `isOn` on every call, so they can stay in place while the habits are
   * turned on and off.
   */
  constructor(private readonly world: World) {
    world.likes.onGiven = (from, to) => this.isOn && this.hearLike(from, to);
    world.dialogs.onDelivered = message => this.isOn && this.hearMessage(message);
  }

  get on() {
    return this.isOn;
  }

  set on(isOn: boolean) {
    this.isOn = isOn;
    // Cancels the planned round in either case; otherwise turning the habits on twice would leave
    // two chains of rounds running.
    this.stopRound();
    if (isOn) {
      this.since = Date.now();
      this.planRound();
    }
  }

  /** Makes a member do something, whether or not the habits are on. */
  act({member, does, to, text = '', meta}: Deed) {
    const {dialogs, likes, feed} = this.world;
    const [actor, target] = [this.world.member(member), this.world.member(to)];
    switch (does) {
      case 'write':
        dialogs.write(member, to, {text, meta});
        break;
      case 'like':
        likes.accept(actor, target, text || undefined);
        break;
      case 'visit':
        feed.add({holder: to, user: member, type: UserEventType.UserExamined});
        break;
      case 'online':
        actor.lastOnline = new Date();
        this.world.send(to, WsEventType.TaskNotificationsOnlineUserSend, {
          'online-user-id': member,
        });
        break;
      case 'read':
        // Reading concerns the newest message of the other member, whereas editing and deleting
        // take the actor's own newest one.
        dialogs.read(member, to, dialogs.lastFrom(to, member).id);
        break;
      case 'edit':
        dialogs.edit(member, to, dialogs.lastFrom(member, to).id, text);
        break;
      case 'delete':
        dialogs.delete(member, to, dialogs.lastFrom(member, to).id);
        break;
      case 'delete-chat':
        dialogs.clear(member, to);
        break;
    }
  }

  private later(seconds: number, work: () => void) {
    // Looks at the switch again when the time has come, so work that falls due while the habits
    // are off isn't done.
    this.world.timers.after(seconds * SECOND, () => this.isOn && work());
  }

  private hearLike(from: WorldMember, to: WorldMember) {
    // Only a like from someone who isn't an inhabitant is returned, so the returned like doesn't
    // set off another one.
    if (to.isInhabitant && !from.isInhabitant && characterOf(to).likesBack) {
      this.later(5, () => this.world.likes.accept(to, from));
    }
  }

  private hearMessage(message: ServerMessage) {
    const [member, sender] = [
      this.world.member(message.recipient),
      this.world.member(message.sender),
    ];
    // Two who answer by themselves would never stop.
    if (sender.isInhabitant || sender.isAi || sender.id === this.world.channel.operator) {
      return;
    }
    if (member.isAi) {
      this.later(1, () => this.world.persona.answer(member, sender));
    } else if (member.isInhabitant) {
      const character = characterOf(member);
      // Blocking comes before answering: such a member neither reads the message nor replies.
      if (character.blocks) {
        this.later(1, () => this.block(member, sender));
      } else if (character.answers) {
        // Happens during delivery and not with the delayed answer, so the message counts as read
        // at once.
        this.world.dialogs.read(member.id, sender.id, message.id);
        this.planAnswer(member, sender, message);
      }
    }
  }

  private block(member: WorldMember, sender: WorldMember) {
    // Every message plans a block of its own, so by the time a second one is due the sender may be
    // blocked already.
    if (!this.world.relations.isBlocked(member.id, sender.id)) {
      this.world.likes.block(member, sender);
    }
  }

  /** Several messages in a row get one answer, to the last of them. */
  private planAnswer(member: WorldMember, sender: WorldMember, message: ServerMessage) {
    const pair = `${member.id}:${sender.id}`;
    const isWaiting = this.waiting.has(pair);
    this.waiting.set(pair, message);
    // Only the first message starts the clock; later ones just replace the one that waits.
    // Messages at 0, 1 and 2 seconds get one answer at 3 seconds, to the message from second 2.
    if (!isWaiting) {
      this.later(3, () => {
        const latest = this.waiting.get(pair) ?? message;
        this.waiting.delete(pair);
        this.answer(member, sender, latest);
      });
    }
  }

  private answer(member: WorldMember, sender: WorldMember, message: ServerMessage) {
    const {meta = {}, text} = message;
    if (meta.game) {
      this.play(member, sender, meta.game);
    } else if (!meta.isVideoTry) {
      // Counted only on this path, since a game counts its turns when a card is answered.
      const turn = this.nextTurn(member, sender);
      const isPhoto = /^(photo|video):/.test(meta.reference ?? '');
      this.write(
        member,
        sender,
        characterOf(member).sendsMedia
          ? mediumFor(member, turn, this.origin)
          : {text: isPhoto ? answerToPhoto(turn) : answerTo(text, turn)},
      );
    }
  }

  private play(member: WorldMember, sender: WorldMember, {action, text = ''}: Game) {
    const move = (next: CardGameAction) =>
      this.write(member, sender, {text: '', meta: {game: {action: next}}});
    switch (action) {
      case CardGameAction.Start:
        if (characterOf(member).plays) {
          move(CardGameAction.AcceptGame);
          // Planned from here, the answer follows the acceptance by three seconds.
          this.answerCard(member, sender, text);
        } else {
          move(CardGameAction.End);
        }
        break;
      case CardGameAction.Answer:
      case CardGameAction.Skip: {
        // The draft holds no question; the card's text is taken from the message that `write`
        // returns.
        const card = move(CardGameAction.Send);
        this.answerCard(member, sender, card.meta?.game?.text ?? '');
        break;
      }
      default:
      // The sender is the one to move.
    }
  }

  private answerCard(member: WorldMember, sender: WorldMember, question: string) {
    this.later(3, () => {
      // With no answers to choose from, the remainder by 0 is NaN, the lookup finds nothing and
      // the fixed line is used.
      const answers = answersTo(question);
      const text =
        answers[this.nextTurn(member, sender) % answers.length] ?? 'Good one. You first!';
      this.write(member, sender, {text, meta: {game: {action: CardGameAction.Answer}}});
    });
  }

  private write(member: WorldMember, to: WorldMember, draft: Draft) {
    return this.world.dialogs.write(member.id, to.id, draft);
  }

  private nextTurn(member: WorldMember, sender: WorldMember) {
    const pair = `${member.id}:${sender.id}`;
    // Small talk and card answers share this count. Member 125 gets 125, 126 and so on, whereas a
    // member who sends media starts at 0, so that the kinds come in order.
    const turn = this.turns.get(pair) ?? 0;
    this.turns.set(pair, turn + 1);
    // Different members start with different lines.
    return turn + Number(member.id) * (characterOf(member).sendsMedia ? 0 : 1);
  }

  private planRound() {
    // Each round plans the next and renews `stopRound`, so the setter can always cancel the one
    // that is pending.
    this.stopRound = this.world.timers.after(2 * MINUTE, () => {
      this.takeNotice();
      this.planRound();
    });
  }

  /** One more member takes notice of everybody who uses the application now. */
  private takeNotice() {
    // All who are present in a round meet the same deed: a visit, then a like, then coming online,
    // and then a visit again.
    const does = (['visit', 'like', 'online'] as const)[this.round % 3] ?? 'visit';
    this.round += 1;
    const now = Date.now();
    for (const account of this.world.members.values()) {
      const {lastOnline} = account;
      // Both limits count: online since the habits were turned on, and less than 30 minutes ago.
      const isPresent = +lastOnline > this.since && now - +lastOnline < PRESENT_FOR;
      const next = isPresent && !account.isInhabitant && this.strangerTo(account);
      if (next) {
        this.act({member: next.id, does, to: account.id});
      }
    }
  }

  private strangerTo(account: WorldMember): WorldMember | undefined {
    const {relations, feed} = this.world;
    const wanted = account.preferences['looking-for'] ?? [];
    // Takes the first inhabitant who fits and has neither a relation with the account, in either
    // direction, nor a contact or visit in its feed. A visit leaves such an entry, so the next
    // round moves on to someone else. With no wish stated, everyone fits.
    return [...this.world.members.values()].find(
      member =>
        member.isInhabitant &&
        (wanted.length === 0 || wanted.includes(member.gender === 'mal' ? 'man' : 'woman')) &&
        relations.of(member.id, account.id).length === 0 &&
        relations.of(account.id, member.id).length === 0 &&
        !feed.find(account.id, UserEventType.Contact, member.id) &&
        !feed.find(account.id, UserEventType.UserExamined, member.id),
    );
  }
}
