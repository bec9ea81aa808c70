import {Type} from 'typebox';
import type {Area} from '../types';

/**
 * Analytics events and reports of members. They are only taken in: the request log shows them to
 * whoever wants to know.
 */
export const reportsRoutes: Area = app => {
  // A profile or one of its photos, a chat, or a file of a chat by its own path.
  const REPORTED =
    '^/(users/\\d+(/photos/[^/]+)?|dialogs/(messages/\\d+:\\d+|usermedia/\\d+/\\d+/[^/]+))$';
  const UserReport = Type.Object({
    'user-id': Type.String({minLength: 1}),
    content: Type.String({pattern: REPORTED}),
    review: Type.Optional(Type.String()),
  });
  app.post('/redevu/user-report', {schema: {body: UserReport}}, async () => ({}));

  const Event = Type.Record(Type.String(), Type.Unknown());
  app.post('/redevu/:event', {schema: {body: Event}}, async () => ({}));

  const EventBeforeSignIn = Type.Object({event: Type.String({minLength: 1})});
  app.post(
    '/redevu/:uuid/nouser',
    {config: {open: true}, schema: {body: EventBeforeSignIn}},
    async () => ({}),
  );
};
