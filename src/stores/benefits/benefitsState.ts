import type {BenefitCodeType} from '@/api/enumerations';
import type {ServerInvite, ServerPackage} from '@/api/records';
import {initialPersistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {type DailyDropState, initialDailyDropState} from './dailyDrop';

/** Something that is bought with Voziz. */
export type BenefitPackage = ServerPackage;

export type BenefitCode = {type: BenefitCodeType; count: number};

/** What the server has granted and the member has not been told yet. */
export type BenefitsHistory = {
  /** Premium days. */
  subscription: number | null;
  voziz?: number;
};

export type PromoCodeData = {eventName?: string; subTtlDays?: number};

/** How the last purchase ended; `Purchased` is the good end. */
export const BenefitsError = {
  AlreadyApplied: 'AlreadyApplied',
  Unknown: 'Unknown',
  Purchased: 'Purchased',
  PaymentRequired: 'PaymentRequired',
} as const;
export type BenefitsError = (typeof BenefitsError)[keyof typeof BenefitsError];

export type Packages = {packages: Record<string, BenefitPackage>; packagesIds: string[]};

export type BenefitsState = Packages &
  DailyDropState & {
    /** Null until they have been loaded. */
    benefitCodes: BenefitCode[] | null;
    benefitsHistory: BenefitsHistory | null;
    promoCodeData: PromoCodeData;
    error?: BenefitsError;
    /** An invitation without a `userId` has not been taken yet. */
    partnerInviteCodes: ServerInvite[];
    partnerInviteCodesByUserId: Record<string, string>;
    lastPartnerInviteCode: string | null;
    studentInviteCodes: ServerInvite[];
    lastStudentInviteCode: string | null;
  };

export const initialBenefitsState = (): BenefitsState => ({
  packages: {},
  packagesIds: [],
  benefitCodes: null,
  benefitsHistory: null,
  promoCodeData:
    initialPersistence.read(PersistenceScopes.PromoCodes, PersistenceKeys.PromoCodeData) ?? {},
  error: undefined,
  partnerInviteCodes: [],
  partnerInviteCodesByUserId: {},
  lastPartnerInviteCode: null,
  studentInviteCodes: [],
  lastStudentInviteCode: null,
  ...initialDailyDropState(),
});

export const toPackages = (loaded: BenefitPackage[]): Packages => {
  const packages = loaded.filter(one => Boolean(one?.id));
  return {
    packages: Object.fromEntries(packages.map(one => [one.id, one])),
    packagesIds: packages.map(({id}) => id),
  };
};

/** Codes are added to those that the member holds; the server's list never takes one away. */
export const withCodes = (state: BenefitsState, codes: BenefitCode[] | undefined) =>
  codes ? {benefitCodes: [...(state.benefitCodes ?? []), ...codes]} : state;

/** The profile boost is the package that comes with tags of its own. */
export const boostPackageId = ({packages, packagesIds}: Packages) =>
  packagesIds.find(id => packages[id]?.benefits?.ownedTags) ?? '';

export const withPartnerInvites = (
  state: BenefitsState,
  invites: ServerInvite[] | undefined,
): Partial<BenefitsState> =>
  invites
    ? {
        partnerInviteCodes: invites,
        partnerInviteCodesByUserId: Object.fromEntries(
          invites.flatMap(({userId, code}) => (userId ? [[userId, code]] : [])),
        ),
      }
    : state;

export const withoutInvite = (invites: ServerInvite[], code: string) =>
  invites.filter(invite => invite.code !== code);
