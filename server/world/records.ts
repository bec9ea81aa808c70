/*
 * Turns stored members into the records that clients receive, and works out the ages and distances
 * in them. Full records share one builder: the public form passes only files without the hidden
 * tag, while a member's own form passes all files and adds coordinates. The event form extends the
 * public one with facts that depend on the viewer. Nothing is cached, so a record is built anew on
 * each call.
 */
import {MediaTag, UserTagType} from '@/api/enumerations';
import type {
  DateText,
  ServerEventMember,
  ServerFile,
  ServerMedia,
  ServerMember,
  ServerOwnMember,
  ServerPartner,
} from '@/api/records';
import type {WorldMember} from './members';
import type {World} from './World';

const EARTH_RADIUS = 6371;

const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** In kilometres, to the nearest hundred metres; unknown when one of the two has no place. */
export const distanceBetween = (a: WorldMember, b: WorldMember): number | undefined => {
  if (!a.place || !b.place) {
    return undefined;
  }
  const [from, to] = [radians(a.place.latitude), radians(b.place.latitude)];
  // Needs no wrapping at the date line: 179 and -179 degrees differ by 358, but the squared sine
  // of half of that equals the one for 2 degrees.
  const across = radians(b.place.longitude - a.place.longitude);
  // The haversine formula, which stays accurate for members who are close together.
  const half =
    Math.sin((to - from) / 2) ** 2 + Math.cos(from) * Math.cos(to) * Math.sin(across / 2) ** 2;
  // Rounding can push the root just above 1 for places on opposite sides of the globe, and `asin`
  // would then give NaN.
  const kilometres = 2 * EARTH_RADIUS * Math.asin(Math.min(1, Math.sqrt(half)));
  return Math.round(kilometres * 10) / 10;
};

/** Birthdays are calendar dates, so the place of either clock must not matter. */
export const ageOf = (birthday: DateText, now = new Date()): number => {
  // A date without a time is parsed as midnight UTC, so only the UTC getters give back the same
  // day.
  const born = new Date(birthday);
  const hadBirthday =
    now.getUTCMonth() > born.getUTCMonth() ||
    (now.getUTCMonth() === born.getUTCMonth() && now.getUTCDate() >= born.getUTCDate());
  // The year difference is one too many until the birthday has come. Whoever was born on 29
  // February turns a year older on 1 March in common years.
  return now.getUTCFullYear() - born.getUTCFullYear() - (hadBirthday ? 0 : 1);
};

const toMedia = ({basename, mediatype, tags}: ServerFile): ServerMedia => ({
  baseName: basename,
  mediaType: mediatype,
  tags,
});

export const publicFiles = (member: WorldMember) =>
  member.files.filter(file => !file.tags.includes(MediaTag.Hidden));

export const publicMedia = (member: WorldMember) => publicFiles(member).map(toMedia);

/**
 * Leaves out the partner's own partners, since two members linked to each other would otherwise
 * lead round in a circle. Age 0 means that no birthday is known.
 */
export const partnerRecord = (member: WorldMember): ServerPartner => ({
  userId: member.id,
  name: member.name,
  age: member.birthday ? ageOf(member.birthday) : 0,
  gender: member.gender ?? 'fem',
  genderIdentity: member.preferences['gender-identity'],
  sexualOrientation: member.preferences['sexual-orientation'],
  media: publicMedia(member),
});

export const partnersOf = (world: World, member: WorldMember): ServerPartner[] =>
  [...member.partners].flatMap(id => {
    // Ids without a member are skipped; `world.member` would throw and spoil the whole record.
    const partner = world.members.get(id);
    return partner ? [partnerRecord(partner)] : [];
  });

/** What a member has not entered yet stays undefined, and JSON leaves such keys out. */
const memberRecord = (world: World, member: WorldMember, media: ServerMedia[]) =>
  ({
    id: member.id,
    name: member.name,
    gender: member.gender,
    birthday: member.birthday,
    isPopular: member.isPopular,
    country: member.place?.country,
    city: member.place?.city,
    state: member.place?.state,
    height: member.height,
    media,
    interests: member.interests,
    preferences: member.preferences,
    lastOnline: member.lastOnline.toISOString(),
    isAi: member.isAi,
    partners: partnersOf(world, member),
  }) as ServerMember;

/** How other members see this one. */
export const publicMember = (world: World, member: WorldMember): ServerMember =>
  memberRecord(world, member, publicMedia(member));

export const ownMember = (world: World, member: WorldMember): ServerOwnMember => ({
  ...memberRecord(world, member, member.files.map(toMedia)),
  latitude: member.place?.latitude,
  longitude: member.place?.longitude,
  'registration-date': member.registered.toISOString(),
});

/** The member inside an entry of the viewer's event feed. */
export const eventMember = (
  world: World,
  viewerId: string,
  member: WorldMember,
): ServerEventMember => {
  // An unknown viewer doesn't fail here; the distance just stays undefined, as it does when either
  // member has no place.
  const viewer = world.members.get(viewerId);
  return {
    ...publicMember(world, member),
    isVerified: member.verification === 'verified',
    isSubscriber: member.tags.has(UserTagType.Subscription),
    isMatch: world.relations.isMatch(viewerId, member.id),
    distance: viewer && distanceBetween(viewer, member),
  };
};
