import {FilterLocation, UserEventType, UserTagType} from '@/api/enumerations';
import type {ServerSearchItem} from '@/api/records';
import type {WorldMember} from './members';
import {ageOf, distanceBetween, partnersOf, publicMedia} from './records';
import type {World} from './World';

export const PAGE = 10;

type Range = {min?: number; max?: number};

/** Whom a member looks for. What is missing does not filter. */
export type Wanted = {
  age?: Range;
  height?: Range;
  /** "current", "virtual" or a city. */
  virtualLocation?: string;
  /** In kilometres, around the member. */
  maxDistance?: number;
  lastOnline?: Date;
  relationshipPreferences?: string[];
  relationshipGoals?: string[];
  genderIdentity?: string[];
  genderAtBirth?: string[];
  /** Orientations wanted of men and of women. */
  sexualOrientationMal?: string[];
  sexualOrientationFem?: string[];
  partner?: string[];
  /** Gender identity wanted of a man's and of a woman's partner. */
  partnerGenderIdentityMan?: string[];
  partnerGenderIdentityWoman?: string[];
};

const isWithin = (
  value: number | undefined,
  {min = 0, max = Number.POSITIVE_INFINITY}: Range = {},
) => value === undefined || (value >= min && value <= max);

const isAmong = (value: string | undefined, wanted: string[] | undefined) =>
  !wanted?.length || (value !== undefined && wanted.includes(value));

/** Only people who have finished the questionnaire are shown to others. */
const isPresentable = ({tags, isDemo, gender, birthday}: WorldMember) =>
  !isDemo &&
  gender !== undefined &&
  birthday !== undefined &&
  tags.has(UserTagType.OnboardingComplete) &&
  !tags.has(UserTagType.Hidden);

/** Where each member stands in the feed search: whom it has shown, and whom it never may again. */
export class Search {
  /** Members handed out since the search session began. */
  private readonly shown = new Map<string, Set<string>>();
  private readonly hidden = new Map<string, Set<string>>();
  private readonly lastWanted = new Map<string, Wanted>();

  constructor(private readonly world: World) {}

  /** The next members that match, the nearest of each rank first. */
  next(me: WorldMember, wanted: Wanted): WorldMember[] {
    const ranked = this.matching(me, wanted).map(member => ({
      member,
      rank: this.rankOf(me, member),
      distance: distanceBetween(me, member) ?? Number.POSITIVE_INFINITY,
    }));
    ranked.sort((a, b) => a.rank - b.rank || a.distance - b.distance || 0);
    return this.handOut(
      me,
      wanted,
      ranked.map(({member}) => member),
    );
  }

  nextAttractive(me: WorldMember, wanted: Wanted): WorldMember[] {
    const members = this.matching(me, wanted);
    members.sort((a, b) => b.attractiveness - a.attractiveness);
    return this.handOut(me, wanted, members);
  }

  /** True until the member has searched once. */
  isFirst(me: WorldMember) {
    return !this.lastWanted.has(me.id);
  }

  restart(me: WorldMember) {
    this.shown.delete(me.id);
  }

  hide(me: WorldMember, other: WorldMember) {
    this.hidden.set(me.id, (this.hidden.get(me.id) ?? new Set()).add(other.id));
  }

  /** Everybody who matches, wherever they are and whether shown already or not. */
  everywhere(me: WorldMember, wanted = this.lastWanted.get(me.id) ?? {}): WorldMember[] {
    return this.matching(me, {...wanted, virtualLocation: FilterLocation.Virtual});
  }

  /** How many members a query finds, shown already or not. */
  count(me: WorldMember, wanted: Wanted) {
    return this.matching(me, wanted).length;
  }

  item(me: WorldMember, member: WorldMember): ServerSearchItem {
    const {preferences, place} = member;
    return {
      userId: member.id,
      name: member.name,
      age: ageOf(member.birthday ?? ''),
      gender: member.gender ?? 'fem',
      height: member.height ?? 0,
      distance: distanceBetween(me, member),
      city: place?.city ?? '',
      state: place?.state ?? '',
      country: place?.country ?? '',
      lastOnline: member.lastOnline.toISOString(),
      isAi: member.isAi,
      isPopular: member.isPopular,
      iLiked: this.world.likes.isGiven(me.id, member.id),
      attractiveness: member.attractiveness,
      hasPartner: preferences.partner,
      'gender-identity': preferences['gender-identity'],
      'sexual-orientation': preferences['sexual-orientation'],
      'sexual-identity': preferences['sexual-identity'],
      'relationship-preference': preferences['relationship-preference'],
      'desired-relationship': preferences['desired-relationship'],
      interests: member.interests,
      partners: partnersOf(this.world, member),
      media: publicMedia(member),
    };
  }

  private handOut(me: WorldMember, wanted: Wanted, members: WorldMember[]) {
    this.lastWanted.set(me.id, wanted);
    const shown = this.shown.get(me.id) ?? new Set<string>();
    this.shown.set(me.id, shown);
    const page = members.filter(member => !shown.has(member.id)).slice(0, PAGE);
    page.forEach(member => shown.add(member.id));
    return page;
  }

  /** Who runs a boost leads; companions and who is liked already can wait. */
  private rankOf(me: WorldMember, member: WorldMember) {
    if (member.isAi || this.world.likes.isGiven(me.id, member.id)) {
      return 2;
    }
    return member.boostedUntil > Date.now() ? 0 : 1;
  }

  private matching(me: WorldMember, wanted: Wanted) {
    return [...this.world.members.values()].filter(
      member => isPresentable(member) && this.isNew(me, member) && this.fits(me, member, wanted),
    );
  }

  /** Nothing has happened between the two that ends the search for each other. */
  private isNew(me: WorldMember, other: WorldMember) {
    const {relations, feed, dialogs} = this.world;
    return (
      other.id !== me.id &&
      !this.hidden.get(me.id)?.has(other.id) &&
      !relations.isBlocked(me.id, other.id) &&
      !relations.likes(other.id, me.id) &&
      !dialogs.isKnown(me.id, other.id) &&
      !feed.find(me.id, UserEventType.Contact, other.id) &&
      !(other.isAi && me.tags.has(UserTagType.AIDisabled))
    );
  }

  private fits(me: WorldMember, member: WorldMember, wanted: Wanted) {
    const {preferences, gender} = member;
    const isMan = gender === 'mal';
    return (
      isWithin(ageOf(member.birthday ?? ''), wanted.age) &&
      isWithin(member.height, wanted.height) &&
      isAmong(gender, wanted.genderAtBirth) &&
      isAmong(preferences['gender-identity'], wanted.genderIdentity) &&
      isAmong(
        preferences['sexual-orientation'],
        isMan ? wanted.sexualOrientationMal : wanted.sexualOrientationFem,
      ) &&
      isAmong(preferences['relationship-preference'], wanted.relationshipPreferences) &&
      (!wanted.relationshipGoals?.length ||
        preferences['relationship-goals']?.some(goal =>
          wanted.relationshipGoals?.includes(goal),
        )) &&
      isAmong(String(preferences.partner ?? false), wanted.partner) &&
      this.hasWantedPartner(
        member,
        isMan ? wanted.partnerGenderIdentityMan : wanted.partnerGenderIdentityWoman,
      ) &&
      (!wanted.lastOnline || member.lastOnline >= wanted.lastOnline) &&
      isThere(me, member, wanted)
    );
  }

  /** Singles fit as well, and so do partners who have no profile of their own to tell. */
  private hasWantedPartner({partners}: WorldMember, identities: string[] | undefined) {
    return (
      partners.size === 0 ||
      [...partners].some(id =>
        isAmong(this.world.members.get(id)?.preferences['gender-identity'], identities),
      )
    );
  }
}

const isThere = (me: WorldMember, member: WorldMember, {virtualLocation, maxDistance}: Wanted) => {
  switch (virtualLocation) {
    case undefined:
    case FilterLocation.Virtual:
      return true;
    case FilterLocation.Current:
      return (
        maxDistance === undefined ||
        (distanceBetween(me, member) ?? Number.POSITIVE_INFINITY) <= maxDistance
      );
    default:
      return member.place?.city.toLowerCase() === virtualLocation.toLowerCase();
  }
};
