/*
 * Turns calls into requests for packages, invitations, codes and the daily draw. A function that
 * takes an id binds the member, and the methods under it hand address and body to `http`. Reads
 * made with `getInsistently` may be asked again while no answer comes; the writes are sent once,
 * so their caller decides what a lost answer means.
 */
import type {BenefitCodeType, DailyDropBenefit, InviteCodeType} from '../enumerations';
import {http} from '../http';
import {member, path} from '../path';
import type {ServerInvite, ServerPackage, ServerWinner, SpanText} from '../records';

type InviteCode = {type: InviteCodeType; code: string};
type InviteLink = InviteCode & {attendeeId: string};

export type DailyDropRulesSection = {title?: string; subtitle?: string; content?: string[]};

/** The rules page of the daily draw. */
export type DailyDropRules = {
  title: string;
  sections?: DailyDropRulesSection[];
  footer?: {footerText?: string; footerLink?: string; footerLinkTitle?: string};
};

export type ServerDailyDropConfig = {
  startDate: string;
  dailyDrawEndTime: SpanText;
  dailyDrawClaimTime: SpanText;
  welcomeBonusAmount: number;
  rules: DailyDropRules;
};

/** Packages, codes, invitations and the daily draw. */
export const benefits = {
  packages: (id: string) => ({
    // An empty body passes as an empty record, so the answer can come without `packages`.
    get: () => http.get<{packages: ServerPackage[]}>(path`/benefits/${member(id)}/packages`),
    /** 200 alone means bought. */
    post: (order: {id: string; count: number}) =>
      http.post(path`/benefits/${member(id)}/packages/purchase`, order),
  }),
  // `get` takes off a leading "?" because `http` puts one before the query text itself:
  // "?types=a,b" becomes "types=a,b" and the address ends in "invites?types=a,b". Empty text adds
  // no question mark at all.
  invites: (id: string) => ({
    /** Query text: empty, or "?types=" and types joined by commas. */
    get: (query: string) =>
      http.getInsistently<{invites: ServerInvite[]}>(path`/benefits/${member(id)}/invites`, {
        query: query.replace(/^\?/, ''),
      }),
    put: (invite: InviteCode) => http.put(path`/benefits/${member(id)}/invites`, invite),
    code: {
      get: (type: InviteCodeType) =>
        http.get<{code: string}>(path`/benefits/${member(id)}/invites/code/${type}`),
      delete: ({type, code}: InviteCode) =>
        http.delete(path`/benefits/${member(id)}/invites/code/${code}/${type}`),
      // The attendee's id stands where the shorter address has the word `code`, so the path names
      // both the inviting member and the attendee.
      deleteCodeForUser: ({type, attendeeId, code}: InviteLink) =>
        http.delete(path`/benefits/${member(id)}/invites/${member(attendeeId)}/${code}/${type}`),
      // An unavailable code is a fulfilled answer with `isAvailable` false; a rejection says only
      // that the question failed.
      checkCodeAvailability: ({type, attendeeId, code}: InviteLink) =>
        http.get<{isAvailable: boolean}>(
          path`/benefits/${member(id)}/invites/${member(attendeeId)}/${code}/${type}/availability`,
        ),
    },
  }),
  codes: (id: string) => ({
    get: () =>
      http.get<{benefits: {type: BenefitCodeType; count: number}[]}>(
        path`/benefits/codes/${member(id)}`,
      ),
    put: (code: {type: BenefitCodeType}) => http.put(path`/benefits/codes/${member(id)}`, code),
  }),
  promoCode: (id: string) => ({
    // `meta`, `benefits` and `tags` may each be missing, and the answer to a write is checked only
    // for being no page, so test each level before reading on.
    post: (code: {id: string}) =>
      http.post<{meta?: {eventName?: string}; benefits?: {tags?: {ttl: SpanText}[]}}>(
        path`/benefits/${member(id)}/promocode`,
        code,
      ),
  }),
  // Unlike its neighbours, this address lies under /users, not /benefits.
  history: (id: string) => ({
    get: () =>
      http.get<{subscription: SpanText | null; voziz: number}>(
        path`/users/${member(id)}/benefits/history`,
      ),
    delete: () => http.delete(path`/users/${member(id)}/benefits/history`),
  }),
  dailyDrop: {
    config: {
      orvel: {
        get: () => http.getInsistently<ServerDailyDropConfig>('/benefits/dailydrop/config/orvel'),
      },
    },
    history: {
      get: (query: {type: 'weekly'; date?: string}) =>
        http.get<{result: ServerWinner[]}>('/benefits/dailydrop/history', {query}),
    },
  },
  dailyDropForUser: (id: string) => ({
    status: {
      get: () =>
        http.getInsistently<{
          isAvailable: boolean;
          hasLike: boolean;
          invitedFriendsPercent: number;
        }>(path`/benefits/${member(id)}/dailydrop/status`),
    },
    history: {
      get: () =>
        http.getInsistently<{isWinner: boolean; benefit?: DailyDropBenefit; received: boolean}>(
          path`/benefits/${member(id)}/dailydrop/history`,
        ),
      // `{}` gives the request a JSON body; with the argument left out, `http` would send none.
      post: () => http.post(path`/benefits/${member(id)}/dailydrop/history`, {}),
    },
  }),
};
