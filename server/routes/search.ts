/*
 * Translates query strings into search wishes and passes them to world.search, which keeps each
 * member's session. A query first loses its empty keys, is then validated, and is last turned into
 * a Wanted by readWanted. One route hands out members in pages and others look at everybody who
 * matches, to count them or to list their cities.
 */
import type {preValidationHookHandler} from 'fastify';
import {Type} from 'typebox';
import {WsEventType} from '@/api/realtime/wsEventType';
import {CITIES} from '../data/cities';
import {Refusal} from '../errors';
import type {Area} from '../types';
import type {Wanted} from '../world/Search';
import {allTags} from '../world/tagLists';

const Text = Type.Optional(Type.String());
const Amount = Type.Optional(Type.Number({minimum: 0}));

const Query = Type.Object({
  'age[min]': Amount,
  'age[max]': Amount,
  'height[min]': Amount,
  'height[max]': Amount,
  virtualLocation: Text,
  maxDistance: Amount,
  lastOnline: Text,
  relationshipPreferences: Text,
  relationshipGoals: Text,
  genderIdentity: Text,
  genderAtBirth: Text,
  sexualOrientationMal: Text,
  sexualOrientationFem: Text,
  partner: Text,
  partnerGenderIdentityMan: Text,
  partnerGenderIdentityWoman: Text,
  mode: Type.Optional(Type.Enum(['free', 'sub'])),
});

/** Keys without a value do not filter, so they must not fail as numbers either. */
const dropEmptyKeys: preValidationHookHandler = (request, _reply, done) => {
  const query = Object.entries(request.query as Record<string, unknown>);
  // Runs before validation, so the schema sees the reduced query: age[min]=&partner=true becomes
  // partner=true alone.
  request.query = Object.fromEntries(query.filter(([, value]) => value !== ''));
  done();
};

const search = {schema: {querystring: Query}, preValidation: dropEmptyKeys};

const readWanted = (query: Type.Static<typeof Query>): Wanted => {
  // The schema takes any text here, so an unreadable time is caught by hand. Without the check an
  // invalid Date would reach the search.
  const lastOnline = query.lastOnline === undefined ? undefined : new Date(query.lastOnline);
  if (lastOnline && Number.isNaN(lastOnline.getTime())) {
    throw new Refusal(400, 'lastOnline', 'This is not a time.');
  }
  // Lists arrive as one text with commas, so queer,fluid becomes two entries; an absent key stays
  // undefined. The mode is not passed on, since it concerns the list of cities alone.
  return {
    age: {min: query['age[min]'], max: query['age[max]']},
    height: {min: query['height[min]'], max: query['height[max]']},
    virtualLocation: query.virtualLocation,
    maxDistance: query.maxDistance,
    lastOnline,
    relationshipPreferences: query.relationshipPreferences?.split(','),
    relationshipGoals: query.relationshipGoals?.split(','),
    genderIdentity: query.genderIdentity?.split(','),
    genderAtBirth: query.genderAtBirth?.split(','),
    sexualOrientationMal: query.sexualOrientationMal?.split(','),
    sexualOrientationFem: query.sexualOrientationFem?.split(','),
    partner: query.partner?.split(','),
    partnerGenderIdentityMan: query.partnerGenderIdentityMan?.split(','),
    partnerGenderIdentityWoman: query.partnerGenderIdentityWoman?.split(','),
  };
};

export const searchRoutes: Area = (app, world) => {
  app.get('/users/:me/search/orvel', search, async request => {
    const {me, query} = request;
    // Asked before next hands out a page, so that the answer describes the state before this
    // search.
    const isFirst = world.search.isFirst(me);
    const found = world.search.next(me, readWanted(query));
    if (isFirst) {
      world.send(me.id, WsEventType.UserTagFirstSearchCompleted, {tags: allTags(me)});
    }
    return found.map(member => world.search.item(me, member));
  });

  app.delete('/users/:me/search/orvel', async request => {
    // Members already handed out can come up again after this.
    world.search.restart(request.me);
    return {};
  });

  app.get('/users/:me/search/orvel/attractive/demo', search, async ({me, query}) =>
    world.search.nextAttractive(me, readWanted(query)).map(member => world.search.item(me, member)),
  );

  app.get('/users/:me/search/orvel/locations/count', search, async ({me, query}) => {
    const found = world.search.everywhere(me, readWanted(query));
    // Members without a place add undefined to the set, which matches no city of the table.
    const inhabited = new Set(found.map(member => member.place?.city));
    return {
      locations: CITIES.filter(
        ({city, isFree}) => inhabited.has(city) && (isFree || query.mode !== 'free'),
      ).map(({city, state, country}) => ({city, state, country})),
    };
  });

  // Counts without any wishes, so filters in the query have no effect.
  app.get('/users/:me/search/orvel/virtual/count', async ({me}) => ({
    count: world.search.everywhere(me).length,
  }));

  const Other = Type.Object({other: Type.String()});
  app.post('/users/:me/search/orvel/:other/hide', {schema: {params: Other}}, async request => {
    world.search.hide(request.me, world.member(request.params.other));
    return {};
  });

  // The live activity is drawn by the phone's maker; the request log shows that it was told.
  app.post(
    '/users/:me/:other/search/liveactivity/swipe',
    {schema: {params: Other}},
    async request => {
      world.member(request.params.other);
      return {};
    },
  );
};
