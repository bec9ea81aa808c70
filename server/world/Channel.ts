/*
 * Keeps the posts of the official channel and delivers them as chat messages. A message carries
 * only its text and the id of its post, in `channel-message-id`; the reader fetches the full post
 * through `list`, which fills in addresses, winners and the reader's own vote at that moment.
 * `welcome` puts the existing posts into a member's chat as past messages, while `publish` stores
 * a new post and writes it to one member. Votes and views change the stored posts, so they show up
 * for every later reader.
 */
import {
  DailyDropBenefit,
  MediaTag,
  OrvelChatMessageComponents as Part,
  OrvelChatMessageRatingAction as Vote,
} from '@/api/enumerations';
import type {ServerChannelMessage, ServerWinner} from '@/api/records';
import {notFound} from '../errors';
import type {WorldMember} from './members';
import {publicFiles} from './records';
import type {World} from './World';

/**
 * The counters are kept apart from `votes`: post 1 starts with 128 likes and an empty map, so the
 * numbers cannot be worked out from the votes.
 */
type Post = Pick<ServerChannelMessage, 'text' | 'meta'> & {
  id: string;
  /** How long the post had been there when the server started. */
  hoursAgo: number;
  /** Path of the photo or video. */
  reference?: (reader: WorldMember) => string;
  /**
   * Only ids are kept; names and photos are looked up whenever the post is read.
   */
  winners?: [memberId: string, prize: DailyDropBenefit][];
  likes: number;
  dislikes: number;
  views: number;
  votes: Map<string, Vote>;
};

export type NewPost = Partial<Pick<Post, 'text' | 'meta' | 'likes' | 'dislikes'>> & {
  /** A path on this server, or a whole address. */
  reference?: string;
};

/**
 * The member id in whose name the channel writes, which is also part of its media paths.
 */
export const CHANNEL_OPERATOR = '1';
const HOUR = 60 * 60 * 1000;

/**
 * Prefers the file tagged as thumbnail, then the first one. A member without public files gives an
 * empty string, which callers have to expect.
 */
const photoOf = (member: WorldMember) => {
  const files = publicFiles(member);
  return (files.find(({tags}) => tags.includes(MediaTag.Thumbnail)) ?? files[0])?.basename ?? '';
};

/**
 * A function, because rating and viewing change the posts: each `Channel` gets counters and vote
 * maps of its own. The posts stand oldest first, as `welcome` hands them on in this order.
 */
const createPosts = (): Post[] => [
  {
    id: '1',
    hoursAgo: 72,
    text: 'Hi {Name}, welcome to <b>Orvel</b>! Say hello to somebody today, [link=orvel:///likes]see who likes you[/link], or find out what premium adds.',
    meta: {
      componentsOrder: [Part.Text, Part.Button],
      buttonTitle: 'See Premium',
      buttonUrl: 'BuyPremium/reason=serp',
    },
    likes: 128,
    dislikes: 4,
    views: 2310,
    votes: new Map(),
  },
  {
    id: '2',
    hoursAgo: 50,
    text: 'Summer is here. Where would you go on a first date?',
    reference: () => `/users/${CHANNEL_OPERATOR}/photos/summer`,
    meta: {componentsOrder: [Part.Photo, Part.Text], aspectRatio: 1.2},
    likes: 86,
    dislikes: 2,
    views: 1904,
    votes: new Map(),
  },
  {
    id: '3',
    hoursAgo: 27,
    text: '',
    reference: () => `/users/${CHANNEL_OPERATOR}/videos/stories`,
    meta: {componentsOrder: [Part.Video], aspectRatio: 0.79, videoDuration: 6000},
    likes: 51,
    dislikes: 7,
    views: 1422,
    votes: new Map(),
  },
  {
    id: '4',
    hoursAgo: 20,
    text: '',
    winners: [
      ['104', DailyDropBenefit.FiveHundredUsd],
      ['123', DailyDropBenefit.OneHundredUsd],
      ['110', DailyDropBenefit.FiftyUsd],
      ['131', DailyDropBenefit.Voziz],
    ],
    meta: {
      componentsOrder: [Part.WinnersList],
      winnersListHeader: '<b>Yesterday’s winners</b> of the daily draw',
      notAllPrizesFooter: 'Some prizes are still waiting to be claimed.',
      winnersListFooter: 'The next draw is today at 5 p.m.',
    },
    likes: 240,
    dislikes: 11,
    views: 3016,
    votes: new Map(),
  },
  {
    id: '5',
    hoursAgo: 3,
    text: 'Looking good, {Name}! Your photo is on your profile now. Members with three or more get twice as many likes.',
    // Worked out at each reading, so it follows the reader's current photo. Without one the path
    // ends in `new`.
    reference: reader => `/users/${reader.id}/photos/${photoOf(reader) || 'new'}`,
    meta: {
      componentsOrder: [Part.Photo, Part.Text, Part.Button],
      aiDecision: 'approved',
      buttonTitle: 'Add Another Photo',
      buttonUrl: 'AccountTab',
    },
    likes: 0,
    dislikes: 0,
    views: 0,
    votes: new Map(),
  },
];

/** The official channel: one dialog with every member, and the posts that its messages point to. */
export class Channel {
  readonly operator = CHANNEL_OPERATOR;
  /**
   * Nothing is ever taken out of this map, and `publish` counts on that for its ids.
   */
  private readonly posts = new Map(createPosts().map(post => [post.id, post]));

  constructor(private readonly world: World) {}

  /** What the channel has written so far, all of it read. */
  welcome(member: WorldMember) {
    // Taken once for all posts, so that the distances between them stay exact.
    const now = Date.now();
    // The name goes into the copy for the chat only; the stored post keeps its `{Name}`.
    const past = [...this.posts.values()].map(({id, text, hoursAgo}) => ({
      sender: this.operator,
      text: text.replace('{Name}', member.name),
      at: now - hoursAgo * HOUR,
      meta: {'channel-message-id': id},
    }));
    this.world.dialogs.restore(this.operator, member.id, past);
  }

  /** Writes a post and sends it to one member; gives its id. */
  publish(
    member: WorldMember,
    {text = '', meta = {}, likes = 0, dislikes = 0, reference}: NewPost,
  ) {
    // The ids run on without gaps: after the five posts from the start the first new one is 6.
    // Removing a post would make this hand out an id twice.
    const id = String(this.posts.size + 1);
    const post = {id, hoursAgo: 0, text, meta, likes, dislikes, views: 0, votes: new Map()};
    // Stored before the message is written, so whoever reacts to the message can already find the
    // post.
    this.posts.set(id, {...post, ...(reference && {reference: () => reference})});
    // The message fails when one side has blocked the other, but the post and its id exist all the
    // same.
    this.world.dialogs.write(this.operator, member.id, {text, meta: {'channel-message-id': id}});
    return id;
  }

  /** In the order asked for. `origin` completes the addresses of photos and videos. */
  list(reader: WorldMember, ids: string[], origin: string): ServerChannelMessage[] {
    // Unknown ids are skipped without an error, so the result can be shorter than `ids`.
    return ids.flatMap(id => {
      const post = this.posts.get(id);
      return post ? [this.record(post, reader, origin)] : [];
    });
  }

  /** A member has one vote; while there is one, any tap takes it back. */
  rate(member: string, id: string, vote: Vote) {
    const post = this.post(id);
    const former = post.votes.get(member);
    if (former) {
      post.votes.delete(member);
      // The former vote picks the counter, not the new one. After a like, a tap on dislike lowers
      // the likes from 129 to 128 and leaves the dislikes alone; only the next tap counts as a
      // dislike.
      post[former === Vote.Like ? 'likes' : 'dislikes'] -= 1;
    } else {
      post.votes.set(member, vote);
      post[vote === Vote.Like ? 'likes' : 'dislikes'] += 1;
    }
  }

  view(id: string) {
    // Nobody is remembered here, so a second look by the same member counts again.
    this.post(id).views += 1;
  }

  /**
   * For changes to a single post, where an unknown id is an error, unlike in `list`.
   */
  private post(id: string): Post {
    const post = this.posts.get(id);
    if (!post) {
      throw notFound('message');
    }
    return post;
  }

  /**
   * Sends the reader's own vote, or null, but not who else voted. `new URL` completes a path with
   * `origin` and leaves a whole address as it is.
   */
  private record(post: Post, reader: WorldMember, origin: string): ServerChannelMessage {
    const {id, text, reference, likes, dislikes, views, votes, meta, winners} = post;
    return {
      id,
      text,
      ...(reference && {reference: new URL(reference(reader), origin).href}),
      likes,
      dislikes,
      userAction: votes.get(reader.id) ?? null,
      views,
      meta: {...meta, ...(winners && {winners: this.winners(winners)})},
    };
  }

  /**
   * Keeps the order of the prizes and drops winners who are not among the world's members.
   */
  private winners(prizes: [string, DailyDropBenefit][]): ServerWinner[] {
    return prizes.flatMap(([userId, type]) => {
      const member = this.world.members.get(userId);
      return member
        ? [
            {
              userId,
              type,
              name: member.name,
              gender: member.gender ?? 'fem',
              thumbnail: photoOf(member),
            },
          ]
        : [];
    });
  }
}
