/*
 * Stores a member's settings: preferences, AI preferences, filters and search parameters, each as
 * a record on request.me. The schemas check a body before its handler runs, so a refused change
 * leaves the record as it was. Handlers replace a record instead of altering it in place. Changes
 * to the preferences pass through setPreferences, which also tells the member's other sessions;
 * the other records change without an event.
 */
import type {FastifyRequest} from 'fastify';
import {Type} from 'typebox';
import {
  GenderIdentityPreferences,
  LookingForPreferences,
  RelationshipGoalsPreferences,
  RelationshipPreferencePreferences,
  SexualOrientationPreferences,
} from '@/api/enumerations';
import {WsEventType} from '@/api/realtime/wsEventType';
import type {Area} from '../types';
import type {WorldMember} from '../world/members';
import type {World} from '../world/World';

// Keys that the server does not know are dropped.
const known = {additionalProperties: false};

const Texts = Type.Array(Type.String());

/**
 * All keys are optional because PATCH and PUT share the schema; with PUT a missing key means that
 * the value is gone.
 */
const Preferences = Type.Object(
  {
    'gender-identity': Type.Optional(Type.Enum(GenderIdentityPreferences)),
    'sexual-orientation': Type.Optional(Type.Enum(SexualOrientationPreferences)),
    'sexual-identity': Type.Optional(Texts),
    'relationship-preference': Type.Optional(Type.Enum(RelationshipPreferencePreferences)),
    partner: Type.Optional(Type.Boolean()),
    'looking-for': Type.Optional(Type.Array(Type.Enum(LookingForPreferences))),
    'relationship-goals': Type.Optional(Type.Array(Type.Enum(RelationshipGoalsPreferences))),
    desires: Type.Optional(Texts),
    'desired-relationship': Type.Optional(Type.String()),
  },
  known,
);

const AiPreferences = Type.Object(
  {
    name: Type.Optional(Type.String()),
    gender: Type.Optional(Type.Enum(['mal', 'fem', 'other'])),
    birthday: Type.Optional(Type.String()),
    personality: Type.Optional(Type.String()),
    ethnicity: Type.Optional(Type.String()),
    aiSpeaker: Type.Optional(Type.String()),
  },
  known,
);

/**
 * Both ends are required, since a stored range is replaced as a whole and not merged end by end.
 */
const Range = Type.Object({min: Type.Number(), max: Type.Number()});

/**
 * The choices are free texts here, whereas Preferences holds some of the same keys to its
 * enumerations.
 */
const Filters = Type.Object(
  {
    age: Type.Optional(Range),
    height: Type.Optional(Range),
    'looking-for': Type.Optional(Texts),
    'looking-for-for-search': Type.Optional(Texts),
    'relationship-preference': Type.Optional(Texts),
    'relationship-goals': Type.Optional(Texts),
    'recently-online': Type.Optional(Type.Boolean()),
    maxDistance: Type.Optional(Type.Number({minimum: 0})),
    virtualLocation: Type.Optional(Type.String()),
    locationFormatted: Type.Optional(Type.String()),
    lastLocations: Type.Optional(
      Type.Array(Type.Object({city: Type.String(), formattedCity: Type.String()})),
    ),
  },
  known,
);

const STOP_WORDS = ['badword'];

/** The session that makes the change has it already; the member's other devices are told. */
const setPreferences = (
  world: World,
  {me, session}: FastifyRequest,
  preferences: WorldMember['preferences'],
) => {
  me.preferences = preferences;
  // The whole record is sent, not the change, and session is the one left out.
  world.send(me.id, WsEventType.UserPreferencesUpdated, {'new-value': preferences}, session);
};

export const preferencesRoutes: Area = (app, world) => {
  app.get('/orvel/users/:me/preferences', async request => request.me.preferences);
  app.patch('/orvel/users/:me/preferences', {schema: {body: Preferences}}, async request => {
    setPreferences(world, request, {...request.me.preferences, ...request.body});
    return {};
  });
  app.put('/users/:me/preferences', {schema: {body: Preferences}}, async request => {
    // The body becomes the record, so a body with desires alone erases the other keys.
    setPreferences(world, request, request.body);
    return {};
  });

  app.get('/ai/users/:me/preferences', async request => request.me.aiPreferences);
  app.patch('/ai/users/:me/preferences', {schema: {body: AiPreferences}}, async request => {
    request.me.aiPreferences = {...request.me.aiPreferences, ...request.body};
    return {};
  });

  app.get('/users/:me/search-filters', async request => request.me.filters);
  app.patch('/users/:me/search-filters', {schema: {body: Filters}}, async request => {
    // Merged one level deep: {maxDistance: 10} leaves a stored age alone, but a new age replaces
    // the old min and max together.
    request.me.filters = {...request.me.filters, ...request.body};
    return {};
  });

  // Accepts any key with any value, null included, which the merge below depends on.
  const Params = Type.Record(Type.String(), Type.Unknown());
  app.get('/users/:me/search-params', async request => request.me.searchParams);
  app.put('/users/:me/search-params', {schema: {body: Params}}, async request => {
    const merged = Object.entries({...request.me.searchParams, ...request.body});
    // Stored {partner: ['true'], isDemo: false} and sent {partner: null, isDemo: true} leave
    // {isDemo: true}. The comparison is with null alone, so false, 0 and an empty text are kept.
    request.me.searchParams = Object.fromEntries(merged.filter(([, value]) => value !== null));
    return {};
  });

  app.get('/users/moderation/stopwords', async () => ({stopwords: STOP_WORDS}));
};
