import type {SpanText} from './member';

/** Something that is bought with Voziz. */
export type ServerPackage = {
  id: string;
  price: number;
  benefits: {likes?: number; ownedTags?: unknown[]};
};

/** Something that is bought in the app store. */
export type ServerProduct = {
  /** Voziz that come with it. */
  amount: number;
  sku: string;
  price: number;
  currency: string;
  methods: string[];
  meta: {
    Subscription: boolean;
    MostPopular?: boolean;
    Recurring?: {Period: string; Price: number};
    DiscountPercentage?: number;
  };
};

export type ServerInvite = {code: string; userId?: string; isVerifiedByModerator?: boolean};

export type ServerOwnedTag = {Tag: string; Count: number; Ttl: SpanText};
