/*
 * Covers analytics events, dictionaries, the polled event channel, image recognition and the quiz.
 * Outer calls bind a name or a member's id, and `add`, `post` or `get` then sends the request
 * through `http`.
 */
import type {ApiDictType} from '../enumerations';
import {http} from '../http';
import {member, path} from '../path';
import type {EventEnvelope} from '../realtime/wsEventType';
import type {ServerQuestion} from '../records';
import {QUICK_REQUEST_TIME} from '../requestTimes';

/** Analytics events, by the event's name or, before a member is known, by the device's uuid. */
export const redevu = (name: string) => ({
  add: (parameters: Record<string, unknown>) => http.post(path`/redevu/${name}`, parameters),
  nouser: {
    post: (parameters: Record<string, unknown>) =>
      http.post(path`/redevu/${name}/nouser`, parameters),
  },
});

export const channel = {
  config: {orvel: {get: () => http.get<{channelOperatorId: string}>('/channel/config/orvel')}},
};

export const dict = (name: ApiDictType) => ({
  get: () => http.get<Record<string, string>>(path`/dict/${name}`),
});

/** The polled half of the realtime channel. */
export const events = (id: string) => ({
  // A time limit of its own replaces the usual `REQUEST_TIME`; an empty list or an empty body
  // passes as no events.
  get: (query: {sync?: string}) =>
    http.list<EventEnvelope>(path`/events/${member(id)}`, {query, timeout: QUICK_REQUEST_TIME}),
});

type Recognition = {
  /** Folder of the uploaded file. */
  basePath: string;
  baseName: string;
  mediaType: 'photo';
  types: ('adult' | 'gender')[];
};

export const media = (id: string) => ({
  recognitions: {
    // The whole record goes into the query text, as reads are sent without a body.
    get: (query: Recognition) =>
      http.get<{adult: boolean; hasFace: boolean}>(path`/media/${member(id)}/recognitions`, {
        query,
      }),
  },
});

/**
 * Returns an object and not the request itself, so that `config` below can spread its `get` and
 * still hold `students` beside it.
 */
const questions = (address: string) => ({
  get: () => http.get<{questions: ServerQuestion[]}>(address),
});

export const quiz = {
  onboarding: {
    config: {
      ...questions('/quiz/onboarding/config'),
      students: questions('/quiz/onboarding/config/students'),
    },
  },
};
