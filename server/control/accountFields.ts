import {Type} from 'typebox';
import {DailyDropBenefit, VerificationTag, WaitListTag, WelcomeBonusTag} from '@/api/enumerations';
import type {ServerPreferences} from '@/api/records';

const Flag = Type.Optional(Type.Boolean());
const Text = Type.Optional(Type.String());
const Texts = Type.Optional(Type.Array(Type.String()));
const Count = Type.Optional(Type.Integer({minimum: 0}));
const Moment = Type.Optional(Type.String({format: 'date-time'}));

const Photo = Type.Object({
  baseName: Type.String({minLength: 1}),
  /** Blurred for members without a contact. */
  spicy: Flag,
  /** Rejected: only the member still sees it. */
  hidden: Flag,
  removed: Flag,
});

/** What a test can say about an account, when it makes one and later on. */
export const AccountFields = Type.Object({
  email: Type.Optional(Type.String({pattern: '^[^\\s@]+@[^\\s@]+$'})),
  password: Text,

  name: Text,
  gender: Type.Optional(Type.Enum(['mal', 'fem'])),
  birthday: Moment,
  height: Count,
  interests: Texts,
  preferences: Type.Optional(Type.Unsafe<ServerPreferences>(Type.Object({}))),
  isPopular: Flag,
  isAi: Flag,
  attractiveness: Count,
  lastOnline: Moment,
  'registration-date': Moment,
  /** Ids of other members; the link holds both ways. */
  partners: Texts,

  country: Text,
  city: Text,
  state: Text,
  latitude: Type.Optional(Type.Number()),
  longitude: Type.Optional(Type.Number()),

  /** As many drawn photos. */
  photos: Type.Optional(Type.Integer({minimum: 0, maximum: 50})),
  /** The whole list, in order. */
  media: Type.Optional(
    Type.Array(Type.Object({baseName: Type.String({minLength: 1}), mediaType: Text, tags: Texts})),
  ),
  /** One photo that is there. */
  photo: Type.Optional(Photo),

  /** The whole general list, or the tags that change: `{hidden: true, subscription: false}`. */
  tags: Type.Optional(
    Type.Union([Type.Array(Type.String()), Type.Record(Type.String(), Type.Boolean())]),
  ),
  verification: Type.Optional(Type.Enum(VerificationTag)),
  /** `null` takes the member off the list. */
  waitlist: Type.Optional(Type.Union([Type.Enum(WaitListTag), Type.Null()])),
  declinedCount: Count,
  welcomeBonus: Type.Optional(Type.Enum(WelcomeBonusTag)),
  advertising: Text,
  experiments: Texts,
  campus: Texts,
  vowels: Texts,

  balance: Count,
  boosts: Count,
  /** Something given by the staff: days of premium, Voziz. */
  gift: Type.Optional(Type.Object({days: Count, voziz: Count})),
  /** The prize draw is over; without a benefit, nothing was won. */
  draw: Type.Optional(Type.Object({benefit: Type.Optional(Type.Enum(DailyDropBenefit))})),
  suspended: Type.Optional(Type.Literal(true)),
});
export type AccountFields = Type.Static<typeof AccountFields>;
