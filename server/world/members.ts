import type {
  AdvertisingTag,
  UserTagType,
  VerificationTag,
  WaitListTag,
  WelcomeBonusTag,
} from '@/api/enumerations';
import type {
  ServerAiPreferences,
  ServerFile,
  ServerFilters,
  ServerGender,
  ServerPreferences,
} from '@/api/records';

export type Place = {
  city: string;
  state: string;
  country: string;
  latitude: number;
  longitude: number;
};

/** Wherever a tester is, the seeded members have to be near. */
export const SAN_FRANCISCO: Place = {
  city: 'San Francisco',
  state: 'California',
  country: 'US',
  latitude: 37.7749,
  longitude: -122.4194,
};

/** Everything the server knows of one member. */
export type WorldMember = {
  id: string;
  email?: string;
  password?: string;
  /** "google://<token>" and the like, for accounts made through a provider. */
  provider?: string;
  isDemo: boolean;
  /** Nobody plays this member, who has habits instead. */
  isInhabitant: boolean;

  name: string;
  gender?: ServerGender;
  birthday?: string;
  height?: number;
  place?: Place;
  lastOnline: Date;
  registered: Date;
  isPopular: boolean;
  isAi: boolean;
  attractiveness: number;

  files: ServerFile[];
  interests: string[];
  preferences: ServerPreferences;
  aiPreferences: ServerAiPreferences;
  filters: ServerFilters;
  searchParams: Record<string, unknown>;
  /** Member ids of linked partners. */
  partners: Set<string>;

  tags: Set<UserTagType | string>;
  verification: VerificationTag;
  waitList?: WaitListTag;
  declinedCount: number;
  welcomeBonus?: WelcomeBonusTag;
  advertising?: AdvertisingTag | string;
  appsFlyerId?: string;
  experiments: string[];
  campus: string[];
  vowels: string[];

  balance: number;
  /** Likes bought with Voziz, used once the day's free ones are gone. */
  boughtLikes: number;
  boosts: number;
  boostedUntil: number;
  pushAddresses: {address: string; channel: string}[];
  devices: unknown[];
  badge: number;
};

export const newMember = (id: string, fields: Partial<WorldMember> = {}): WorldMember => ({
  id,
  isDemo: false,
  isInhabitant: false,
  name: '',
  lastOnline: new Date(),
  registered: new Date(),
  isPopular: false,
  isAi: false,
  attractiveness: 50,
  files: [],
  interests: [],
  preferences: {},
  aiPreferences: {},
  filters: {},
  searchParams: {},
  partners: new Set(),
  tags: new Set(),
  verification: 'required',
  declinedCount: 0,
  experiments: [],
  campus: [],
  vowels: [],
  balance: 0,
  boughtLikes: 0,
  boosts: 0,
  boostedUntil: 0,
  pushAddresses: [],
  devices: [],
  badge: 0,
  ...fields,
});
