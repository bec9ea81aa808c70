/*
 * Lets a member list, count, mark and remove the entries of their own feed. The id handed to
 * `world.feed` is taken from the signed-in member and not from the path.
 */
import {Type} from 'typebox';
import {UserEventType} from '@/api/enumerations';
import {Refusal} from '../errors';
import type {Area} from '../types';

const COUNT = 'application/json+vnd.qzt.numeric';

const TYPES: string[] = Object.values(UserEventType);

/** "+message+like.user"; a plus sign that was not escaped arrives as a space. */
const readTypes = (text: string) => {
  // The leading plus sign leaves an empty first part, which the filter drops: "+message+like.user"
  // becomes "message" and "like.user". If nothing remains, the request is refused.
  const types = text.split(/[+ ]/).filter(Boolean);
  if (types.length === 0 || types.some(type => !TYPES.includes(type))) {
    throw new Refusal(400, 'types', 'There is no such type of event.');
  }
  // Repeated types are reduced to one, so naming a type twice asks for nothing more.
  return [...new Set(types)] as UserEventType[];
};

export const eventsRoutes: Area = (app, world) => {
  const Page = Type.Object({
    types: Type.String(),
    omit: Type.Integer({minimum: 0, default: 0}),
    select: Type.Integer({minimum: 1, maximum: 500, default: 50}),
    orderByExpr: Type.Optional(Type.Literal('nearLikes')),
  });
  app.get('/users/:me/events', {schema: {querystring: Page}}, async request => {
    const {omit, select, orderByExpr} = request.query;
    const types = readTypes(request.query.types);
    // A count covers all entries of the given types; `omit`, `select` and the order play no part
    // in it.
    if (request.headers.accept?.includes(COUNT)) {
      return {value: world.feed.count(request.me.id, types)};
    }
    return world.feed.page(request.me, types, {omit, select, isNearestFirst: !!orderByExpr});
  });

  const Entry = Type.Object({event: Type.Integer()});
  const Seen = Type.Object({stale: Type.Literal(true)});
  app.put('/users/:me/events/:event', {schema: {params: Entry, body: Seen}}, async request => {
    world.feed.see(request.me.id, request.params.event);
    return {};
  });

  app.delete('/users/:me/events/:event', {schema: {params: Entry}}, async request => {
    world.feed.remove(request.me.id, request.params.event);
    return {};
  });

  app.delete('/users/:me/events/orvel', async request => {
    world.feed.clear(request.me.id);
    // The feed and the messages are kept apart, so both have to be cleared for this member.
    world.dialogs.clearSideOf(request.me.id);
    return {};
  });
};
