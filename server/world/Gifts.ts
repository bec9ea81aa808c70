/*
 * Hands out premium days and voziz, either for a code or as a present from the staff. Both ways
 * end in `hand`, which credits the member; codes first pass through `use`, which refuses unknown
 * and repeated ones. Presents from the staff are also summed up until `markAnnounced` wipes the
 * sum, so that `historyOf` can report them later.
 */
import {BenefitCodeType, PromoCodeType} from '@/api/enumerations';
import {WsEventType} from '@/api/realtime/wsEventType';
import {conflict, notFound} from '../errors';
import type {WorldMember} from './members';
import type {World} from './World';

type Gift = {
  /** Days of premium. */
  days?: number;
  voziz?: number;
};

const CODES: Record<string, Gift> = {
  [BenefitCodeType.VozizForReview]: {voziz: 50},
  [BenefitCodeType.FiveLikesVoziz]: {voziz: 50},
  [BenefitCodeType.SevenDaysSubscription]: {days: 7},
};

const PROMOTIONS: Record<string, {days: number; eventName: string}> = {
  [PromoCodeType.OneMonthSubscription]: {days: 30, eventName: 'One Month of Premium'},
};

export const daysToSpan = (days: number) => `${days}.00:00:00`;

/** What members get for nothing: by a code, each of them once, or from the staff. */
export class Gifts {
  private readonly usedCodes = new Map<string, Set<string>>();
  /** Given by the staff, and not yet announced by the application. */
  private readonly unannounced = new Map<string, Gift>();

  constructor(private readonly world: World) {}

  codesOf(member: WorldMember) {
    // Used codes of both tables share one set, so the promotions have to be filtered out here.
    return [...(this.usedCodes.get(member.id) ?? [])].filter(code => code in CODES);
  }

  applyCode(member: WorldMember, code: string) {
    // `use` runs first and throws for a refused code, so nothing is credited then.
    this.hand(member, this.use(member, code, CODES));
  }

  applyPromotion(member: WorldMember, code: string) {
    const promotion = this.use(member, code, PROMOTIONS);
    this.hand(member, promotion);
    return promotion;
  }

  give(member: WorldMember, gift: Gift) {
    // Presents add up until they are announced: 7 days and then 30 are reported as 37, while each
    // event below names its own gift alone.
    const {days = 0, voziz = 0} = this.unannounced.get(member.id) ?? {};
    this.unannounced.set(member.id, {
      days: days + (gift.days ?? 0),
      voziz: voziz + (gift.voziz ?? 0),
    });
    this.hand(member, gift);
    this.world.send(member.id, WsEventType.BenefitsGranted, {
      subscription: gift.days ? daysToSpan(gift.days) : undefined,
      voziz: gift.voziz,
    });
  }

  historyOf(member: WorldMember) {
    const {days, voziz = 0} = this.unannounced.get(member.id) ?? {};
    return {subscription: days ? daysToSpan(days) : null, voziz};
  }

  markAnnounced(member: WorldMember) {
    this.unannounced.delete(member.id);
  }

  private hand(member: WorldMember, {days, voziz}: Gift) {
    if (days) {
      this.world.premium.grant(member, days);
    }
    this.world.purse.change(member, voziz ?? 0);
  }

  private use<T>(member: WorldMember, code: string, offers: Record<string, T>): T {
    // A plain lookup would also find inherited names such as "toString", hence the check for own
    // keys.
    const offer = Object.hasOwn(offers, code) ? offers[code] : undefined;
    if (!offer) {
      throw notFound('code');
    }
    const used = this.usedCodes.get(member.id) ?? new Set();
    if (used.has(code)) {
      throw conflict('code', 'You have used this code already.');
    }
    // Puts the set back because it may have just been created for the member's first code.
    this.usedCodes.set(member.id, used.add(code));
    return offer;
  }
}
