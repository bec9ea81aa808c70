/*
 * Reads and changes member records over HTTP. The readers at the top turn the text of a change
 * request into checked values and throw a Refusal with status 400 where it cannot be used. The
 * routes then write straight to the member object that the request carries as request.me, and send
 * events once it has been updated. Other members are looked up by id through world.member.
 */
import {Type} from 'typebox';
import {UserEventType} from '@/api/enumerations';
import {WsEventType} from '@/api/realtime/wsEventType';
import {cityCalled} from '../data/cities';
import {notFound, Refusal} from '../errors';
import type {Area} from '../types';
import {type Place, SAN_FRANCISCO, type WorldMember} from '../world/members';
import {ageOf, distanceBetween, ownMember, publicMember} from '../world/records';
import {removeMember} from '../world/removeMember';
import {allTags} from '../world/tagLists';

const MIN_AGE = 18;

const Id = Type.Object({id: Type.String()});
const Other = Type.Object({other: Type.String()});

/**
 * Checks the form alone: auto or a plain decimal such as -122.41, while 1e3 and +5 fail. The range
 * is left to readCoordinate.
 */
const Coordinate = Type.String({pattern: '^(auto|-?\\d+(\\.\\d+)?)$'});
const Changes = Type.Object({
  name: Type.Optional(Type.String({pattern: '\\S', maxLength: 100})),
  birthday: Type.Optional(Type.String()),
  height: Type.Optional(Type.Integer({minimum: 50, maximum: 300})),
  gender: Type.Optional(Type.Enum(['mal', 'fem'])),
  latitude: Type.Optional(Coordinate),
  longitude: Type.Optional(Coordinate),
  city: Type.Optional(Type.String({maxLength: 100})),
  country: Type.Optional(Type.String({pattern: '^[A-Za-z]{2}$'})),
});
type Changes = Type.Static<typeof Changes>;

/** A calendar date, from ISO 8601 text or an HTTP date. */
const readBirthday = (text: string) => {
  const date = new Date(text);
  if (Number.isNaN(date.getTime()) || date.getUTCFullYear() < 1900) {
    throw new Refusal(400, 'birthday', 'Please enter your date of birth.');
  }
  // The day is taken in UTC and its time set to midnight, so 1990-05-04T22:00:00-05:00 becomes
  // 1990-05-05T00:00:00.000Z.
  const birthday = `${date.toISOString().slice(0, 10)}T00:00:00.000Z`;
  if (ageOf(birthday) < MIN_AGE) {
    throw new Refusal(400, 'birthday', 'Orvel is for adults only.');
  }
  return birthday;
};

const readCoordinate = (
  field: 'latitude' | 'longitude',
  text: string | undefined,
  limit: number,
) => {
  // A missing half becomes NaN, and so does auto beside a number, so both are refused like a value
  // beyond the limit. The limit itself passes, such as 90 for a latitude.
  const value = Number(text ?? Number.NaN);
  if (Number.isNaN(value) || Math.abs(value) > limit) {
    throw new Refusal(400, field, 'A place has a latitude and a longitude.');
  }
  return value;
};

/** The member's place after a change, or nothing when the change is about something else. */
const readPlace = (me: WorldMember, {latitude, longitude, city, country}: Changes) => {
  if ([latitude, longitude, city, country].every(value => value === undefined)) {
    return undefined;
  }
  // This hands out the shared constant itself, so a member's place has to be replaced as a whole
  // and not edited.
  if (latitude === 'auto' && longitude === 'auto') {
    return SAN_FRANCISCO;
  }
  const known = city === undefined ? undefined : cityCalled(city);
  // A member without a place borrows the coordinates of San Francisco, but with blank names.
  const former: Place = me.place ?? {...SAN_FRANCISCO, city: '', state: '', country: ''};
  // A fresh object, so that setting the coordinates below leaves the former place untouched. A
  // city that the table does not know gets an empty state, and the country stays unless it is sent
  // too.
  const place: Place = {
    ...former,
    ...(city !== undefined && {city, state: known?.state ?? ''}),
    ...(country !== undefined && {country: country.toUpperCase()}),
  };
  if (latitude !== undefined || longitude !== undefined) {
    place.latitude = readCoordinate('latitude', latitude, 90);
    place.longitude = readCoordinate('longitude', longitude, 180);
  }
  return place;
};

export const profileRoutes: Area = (app, world) => {
  app.get('/users/:id', {schema: {params: Id}}, async request =>
    publicMember(world, world.member(request.params.id)),
  );

  app.get('/users/private/:me', async request => ownMember(world, request.me));

  app.patch('/users/:me', {schema: {body: Changes}}, async request => {
    const {me, body} = request;
    // Everything is read before anything changes, so that a refusal leaves no half-changed profile.
    const birthday = body.birthday === undefined ? me.birthday : readBirthday(body.birthday);
    const place = readPlace(me, body);
    // Has to be worked out before me.gender is overwritten, or the first choice could not be told
    // from a later one.
    const isFirstGender = me.gender === undefined && body.gender !== undefined;

    me.birthday = birthday;
    // The schema demands at least one character that is not blank, so trimming cannot leave an
    // empty name.
    me.name = body.name?.trim() ?? me.name;
    me.height = body.height ?? me.height;
    me.gender = body.gender ?? me.gender;
    if (place) {
      me.place = place;
      const {city, country, latitude, longitude} = place;
      world.send(me.id, WsEventType.UserLocationUpdated, {city, country, latitude, longitude});
    }
    if (isFirstGender) {
      world.send(me.id, WsEventType.UserTagGenderInitiated, {tags: allTags(me)});
    }
    return {};
  });

  app.delete('/users/:me', async request => {
    removeMember(world, request.me);
    return {};
  });

  app.get('/users/:me/distance/:other', {schema: {params: Other}}, async request => {
    const distance = distanceBetween(request.me, world.member(request.params.other));
    if (distance === undefined) {
      throw notFound('distance');
    }
    return {distance};
  });

  const Seen = Type.Object({user: Type.String()});
  app.post('/users/:me/actions/users.examined', {schema: {body: Seen}}, async request => {
    const other = world.member(request.body.user);
    // Looking at oneself or at somebody behind a block adds nothing to the feed, yet gets the same
    // empty answer.
    if (other !== request.me && !world.relations.isBlocked(request.me.id, other.id)) {
      world.feed.add({holder: other.id, user: request.me.id, type: UserEventType.UserExamined});
    }
    return {};
  });

  // Only counted: the request log does that.
  app.post('/users/:me/actions/search.examined', {schema: {body: Seen}}, async () => ({}));

  app.get(
    '/users/:id/interests',
    {schema: {params: Id}},
    async request => world.member(request.params.id).interests,
  );

  const Interests = Type.Array(Type.String({minLength: 1}));
  app.put('/users/:me/interests', {schema: {body: Interests}}, async request => {
    // Replaces the whole list. The Set drops duplicates and keeps first positions, so [a, b, a] is
    // stored as [a, b].
    request.me.interests = [...new Set(request.body)];
    return {};
  });

  app.get('/users/:other/common-interests/:me', {schema: {params: Other}}, async request => {
    const {interests} = world.member(request.params.other);
    return {interests: request.me.interests.filter(interest => interests.includes(interest))};
  });
};
