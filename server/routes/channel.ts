/*
 * Connects the routes of the official channel to world.channel, which holds the operator, the
 * posts, the votes and the views. Members are taken from request.me, and posts are named by the id
 * in the path or the query.
 */
import {Type} from 'typebox';
import {OrvelChatMessageRatingAction as Vote} from '@/api/enumerations';
import type {Area} from '../types';

/** The official channel: who writes it, its posts, their votes and views. */
export const channelRoutes: Area = (app, world) => {
  app.get('/channel/config/orvel', async () => ({channelOperatorId: world.channel.operator}));

  app.get<{Querystring: {ids?: string | string[]}}>(
    '/dialogs/messages/:me/orvel/channel/list',
    async request => {
      // The query gives a single id as text and repeated ones as an array; both become a flat
      // list, and a missing parameter becomes an empty one.
      const ids = [request.query.ids ?? []].flat();
      return {
        messages: world.channel.list(request.me, ids, `${request.protocol}://${request.host}`),
      };
    },
  );

  const Rating = Type.Object({action: Type.Enum(Vote)});
  app.put<{Params: {id: string}; Body: {action: Vote}}>(
    '/dialogs/messages/:me/orvel/channel/:id/rating',
    {schema: {body: Rating}},
    async request => {
      // The schema has let through only values of Vote, so another word such as love is refused
      // before this call.
      world.channel.rate(request.me.id, request.params.id, request.body.action);
      return {};
    },
  );

  app.post<{Params: {id: string}}>(
    '/dialogs/messages/:me/orvel/channel/:id/view',
    async request => {
      world.channel.view(request.params.id);
      return {};
    },
  );
};
