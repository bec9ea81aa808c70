import {ageFromBirthDate} from '@/core/utilities/ageFromBirthDate';
import type {ServerEventMember, ServerMember, ServerPartner, ServerPreferences} from '../records';
import {formatLocation} from './formatLocation';
import {type MediaItem, mediaAdapter, type Thumbnail, thumbnailOf} from './media';

/** A partner's profile that a member has linked to the own one. */
export type Partner = Omit<ServerPartner, 'media'> & Thumbnail & {media?: MediaItem[]};

/** What a card has in another form than the server's record. */
type Adapted = 'media' | 'partners' | 'preferences';

/**
 * What an adapter gives that copies a record field by field: one that it leaves out, also an optional
 * one, fails the type check.
 */
export type EveryField<Fields> = {[Name in keyof Required<Fields>]: Fields[Name]};

/** Another member. Preferences stand beside the other fields under the server's names. */
export type User = Omit<ServerMember, Adapted | 'birthday'> &
  ServerPreferences &
  Thumbnail & {
    userId: string;
    formattedLocation: string;
    media?: MediaItem[];
    /** The search tells only the age. */
    birthday?: ServerMember['birthday'];
    age?: number;
    /** In kilometres. */
    distance?: number;
    hasPartner?: boolean;
    partners?: Partner[];
    hasApprovedPhoto: boolean;
    /** Known only from the event feed. */
    isVerified?: boolean;
    isSubscriber?: boolean;
    isMatch?: boolean;
  };

export const partnerAdapter = ({media, ...partner}: ServerPartner): Partner => ({
  ...partner,
  ...(media && {media: mediaAdapter(media)}),
  ...thumbnailOf(media),
});

const adapt = (member: ServerMember): User & EveryField<Omit<ServerMember, Adapted>> => {
  const {id, city, state, country, media, preferences} = member;
  const picture = thumbnailOf(media);
  return {
    id,
    name: member.name,
    gender: member.gender,
    birthday: member.birthday,
    isPopular: member.isPopular,
    country,
    city,
    state,
    formattedLocation: formatLocation({city, state, country}),
    height: member.height,
    ...(media && {media: mediaAdapter(media)}),
    userId: id,
    ...picture,
    age: ageFromBirthDate(member.birthday),
    interests: member.interests,
    ...(preferences && {hasPartner: preferences.partner, ...preferences}),
    lastOnline: member.lastOnline,
    isAi: member.isAi,
    partners: member.partners?.map(partnerAdapter),
    hasApprovedPhoto: Boolean(picture.thumbnail),
  };
};

/** `distance` in kilometres. */
export const userAdapter = (member: ServerMember, distance?: number | null): User => ({
  ...adapt(member),
  ...(typeof distance === 'number' && {distance}),
});

/** The other member inside an entry of the event feed. */
export const userDetailsAdapter = (
  member: ServerEventMember,
): User & EveryField<Omit<ServerEventMember, Adapted>> => ({
  ...adapt(member),
  isVerified: member.isVerified,
  isSubscriber: member.isSubscriber,
  distance: member.distance,
  isMatch: member.isMatch,
});
