/*
 * Applies a partial set of account fields to one member in place and sends events to that member
 * about the changes. `changeAccount` runs its checks first, then hands the same `fields` to one
 * helper per area, with suspension at the end. A field that is left out keeps its present value.
 * The helpers for profile and files only report whether something was given, so that one event
 * covers both; the later ones send their own events or call the part of the world that looks after
 * the value.
 */
import {MediaTag, UserTagType} from '@/api/enumerations';
import {WsEventType} from '@/api/realtime/wsEventType';
import type {ServerFile} from '@/api/records';
import {cityCalled} from '../data/cities';
import {notFound, Refusal} from '../errors';
import {portraitFiles} from '../media/portraits';
import {BOOST_SPAN} from '../world/catalogue';
import {SAN_FRANCISCO, type WorldMember} from '../world/members';
import {publicFiles} from '../world/records';
import {setAdvertising, setWelcomeBonus} from '../world/tagLists';
import type {World} from '../world/World';
import type {AccountFields} from './accountFields';

/** Changes a member as the staff would; the member's devices hear of all that they can see. */
export const changeAccount = (world: World, member: WorldMember, fields: AccountFields) => {
  check(world, member, fields);
  member.email = fields.email ?? member.email;
  member.password = fields.password ?? member.password;
  // Both helpers run before the condition is read; called inside it, `||` would skip the files
  // whenever the profile had changed. A name and new photos together give one event, not two.
  const isProfileChanged = setProfile(world, member, fields);
  const areFilesChanged = setFiles(world, member, fields);
  if (isProfileChanged || areFilesChanged) {
    world.send(member.id, WsEventType.ModerationProfileUpdated);
  }
  setPlace(world, member, fields);
  setLists(world, member, fields);
  setBelongings(world, member, fields);
  // Decisions above change tags by themselves; a tag that is asked for has the last word.
  setTags(world, member, fields);
  // Suspension comes after the other fields, so a password given in the same call is cleared as
  // well.
  if (fields.suspended) {
    suspend(world, member);
  }
};

/** Comes first, so that a refusal leaves no half-changed account. */
const check = (world: World, member: WorldMember, {email, partners, photo}: AccountFields) => {
  // Finding the member itself is no conflict: an account may be sent its own address again.
  const owner = email === undefined ? undefined : world.byEmail(email);
  if (owner && owner !== member) {
    throw new Refusal(400, 'email', 'This address is already taken.');
  }
  // The members found are dropped here. `setProfile` looks the same ids up again after it has
  // begun to write, so a lookup that throws has to do so now.
  partners?.forEach(id => world.member(id));
  // Looks at the files as they are before the change, so `photo` cannot name a file that `media`
  // brings in the same call.
  if (photo && !member.files.some(file => file.basename === photo.baseName)) {
    throw notFound('photo');
  }
};

/**
 * These keys have the same name and form on the member and are copied as they are. Dates that
 * become `Date` objects and the two-sided partners are handled apart.
 */
const PROFILE = [
  'name',
  'gender',
  'birthday',
  'height',
  'interests',
  'preferences',
  'isPopular',
  'isAi',
  'attractiveness',
] as const;

const setProfile = (world: World, member: WorldMember, fields: AccountFields) => {
  // Compares with `undefined`, so `false` and 0 count as given: `{isAi: false}` is written. Old
  // values are not compared, so sending the present name again still counts as a change.
  const changed = PROFILE.filter(key => fields[key] !== undefined);
  Object.assign(member, Object.fromEntries(changed.map(key => [key, fields[key]])));
  if (fields.lastOnline) {
    member.lastOnline = new Date(fields.lastOnline);
  }
  if (fields['registration-date']) {
    member.registered = new Date(fields['registration-date']);
  }
  if (fields.partners) {
    // The old links are cut on both sides before the new ones are made. With partners A and B and
    // a new list of B and C, A and B both lose the member, then B and C gain it. A former partner
    // who has left the world is skipped.
    for (const former of member.partners) {
      world.members.get(former)?.partners.delete(member.id);
    }
    member.partners = new Set(fields.partners);
    fields.partners.forEach(id => world.member(id).partners.add(member.id));
  }
  // An empty partner list counts as a change too, while `lastOnline` or `registration-date` alone
  // report none.
  return changed.length > 0 || fields.partners !== undefined;
};

/**
 * The three fields build on each other: `media` replaces what `photos` has drawn, and `photo` then
 * alters one file of the result.
 */
const setFiles = (world: World, member: WorldMember, {photos, media, photo}: AccountFields) => {
  if (photos === undefined && !media && !photo) {
    return false;
  }
  const before = publicFiles(member).length;
  if (photos !== undefined) {
    member.files = portraitFiles(member.id, photos);
  }
  if (media) {
    member.files = media.map(({baseName, mediaType = 'image/jpeg', tags = []}) => ({
      basename: baseName,
      mediatype: mediaType,
      tags,
      created: new Date().toISOString(),
    }));
  }
  if (photo) {
    const isMeant = (file: ServerFile) => file.basename === photo.baseName;
    // Removal wins over the two marks. Otherwise the file is replaced where it stands, so the
    // order of the list stays.
    member.files = photo.removed
      ? member.files.filter(file => !isMeant(file))
      : member.files.map(file => (isMeant(file) ? judged(file, photo) : file));
  }
  // Only the step from some public files to none counts: 2 to 0 sends the event, 0 to 0 does not.
  // It goes out before the profile event, which `changeAccount` sends after this returns.
  if (before > 0 && publicFiles(member).length === 0) {
    world.send(member.id, WsEventType.ModerationLastPhotoRemoved);
  }
  return true;
};

const judged = (
  file: ServerFile,
  {spicy, hidden}: NonNullable<AccountFields['photo']>,
): ServerFile => {
  // A mark left undefined keeps its tag as it is, `false` takes it away, and the set keeps `true`
  // from adding it twice. The result is a copy; the given file is not touched.
  const tags = new Set(file.tags);
  for (const [tag, isSet] of [
    [MediaTag.Spicy, spicy],
    [MediaTag.Hidden, hidden],
  ] as const) {
    if (isSet !== undefined) {
      tags[isSet ? 'add' : 'delete'](tag);
    }
  }
  return {...file, tags: [...tags]};
};

const PLACE = ['country', 'city', 'state', 'latitude', 'longitude'] as const;

const setPlace = (world: World, member: WorldMember, fields: AccountFields) => {
  const given = PLACE.filter(key => fields[key] !== undefined);
  if (given.length > 0) {
    // Later layers win: the present place or the default, then what is known of the city, then the
    // given fields. A city sent with latitude 1 takes its known longitude but keeps latitude 1.
    const known = fields.city === undefined ? undefined : cityCalled(fields.city);
    const place = {
      ...(member.place ?? SAN_FRANCISCO),
      ...known,
      ...Object.fromEntries(given.map(key => [key, fields[key]])),
    };
    member.place = place;
    const {city, country, latitude, longitude} = place;
    world.send(member.id, WsEventType.UserLocationUpdated, {city, country, latitude, longitude});
  }
};

const setLists = (world: World, member: WorldMember, fields: AccountFields) => {
  member.experiments = fields.experiments ?? member.experiments;
  member.campus = fields.campus ?? member.campus;
  member.vowels = fields.vowels ?? member.vowels;
  if (fields.verification) {
    world.reviews.setVerification(member, fields.verification);
  }
  // `null` has to pass this test, as it is a request to leave the list; it then goes on as
  // `undefined`.
  if (fields.waitlist !== undefined) {
    world.reviews.setWaitList(member, fields.waitlist ?? undefined);
  }
  member.declinedCount = fields.declinedCount ?? member.declinedCount;
  if (fields.welcomeBonus) {
    setWelcomeBonus(world, member, fields.welcomeBonus);
  }
  if (fields.advertising !== undefined) {
    setAdvertising(world, member, fields.advertising || undefined);
  }
};

const setBelongings = (world: World, member: WorldMember, fields: AccountFields) => {
  const {balance = member.balance, boosts = member.boosts, gift, draw} = fields;
  // `balance` is the amount to end up with, while the purse takes a difference: from 50, a balance
  // of 70 gives 20 and one of 20 gives -30. A balance left out gives 0.
  world.purse.change(member, balance - member.balance);
  if (boosts !== member.boosts) {
    const change = boosts - member.boosts;
    member.boosts = boosts;
    // Here `balance` is the new number of boosts and `change` the signed difference: going from 2
    // to 5 sends 5 and 3.
    world.send(member.id, WsEventType.OwnedTagsChanged, {balance: boosts, change, ttl: BOOST_SPAN});
  }
  if (gift) {
    world.gifts.give(member, gift);
  }
  if (draw) {
    world.draw.finish(member, draw.benefit);
  }
};

const setTags = (world: World, member: WorldMember, {tags}: AccountFields) => {
  if (!tags) {
    return;
  }
  // A list becomes a record in which the later entry of a tag wins. A member with a and b who is
  // given b and c ends up with a false, b and c true.
  const wanted = Array.isArray(tags)
    ? Object.fromEntries([
        ...[...member.tags].map(tag => [tag, false] as const),
        ...tags.map(tag => [tag, true] as const),
      ])
    : tags;
  // The two tags of premium come and go together.
  const {
    [UserTagType.Subscription]: subscribes,
    [UserTagType.Membership]: isMember,
    ...others
  } = wanted;
  // One `true` is enough for both, even if the other is `false`. Premium ends only if neither is
  // `true` and at least one is `false`; a list that leaves out a premium tag the member has leads
  // there too.
  if (subscribes || isMember) {
    world.setTag(member, UserTagType.Subscription);
    world.setTag(member, UserTagType.Membership);
  } else if (subscribes === false || isMember === false) {
    world.premium.end(member);
  }
  for (const [tag, isSet] of Object.entries(others)) {
    if (isSet) {
      world.setTag(member, tag);
    } else {
      world.unsetTag(member, tag);
    }
  }
};

/** Whoever is suspended is signed out everywhere and cannot come back. */
const suspend = (world: World, member: WorldMember) => {
  // Sent while the sessions are still open, before `closeAll` ends them.
  world.send(member.id, WsEventType.UserSuspended);
  member.password = undefined;
  member.provider = undefined;
  world.sessions.closeAll(member.id);
};
