/*
 * Serves the tags that stand between two members. Either of the two may read them, while a tag is
 * given by the signed-in member, as a like or a block. Reading joins the stored relations with a
 * like still held back, and writing goes through world.likes.
 */
import {Type} from 'typebox';
import {UserTagType} from '@/api/enumerations';
import {forbidden, Refusal} from '../errors';
import type {Area} from '../types';

export const likesRoutes: Area = (app, world) => {
  const Pair = Type.Object({from: Type.String(), to: Type.String()});
  app.get('/users/targeted/:from/:to/tags', {schema: {params: Pair}}, async ({me, params}) => {
    const {from, to} = params;
    if (me.id !== from && me.id !== to) {
      throw forbidden('user');
    }
    // A like that waits for the verification is known to its giver alone.
    const isHeldBack = me.id === from && world.likes.isHeldBack(from, to);
    return [...world.relations.of(from, to), ...(isHeldBack ? [UserTagType.Like] : [])];
  });

  const Other = Type.Object({other: Type.String()});
  const Tag = Type.Object({tag: Type.Enum([UserTagType.Like, UserTagType.Blocked])});
  app.post(
    '/users/targeted/:me/:other/tags',
    {schema: {params: Other, body: Tag}},
    async ({me, params, body}) => {
      const other = world.member(params.other);
      // Compared by identity, so world.member must return the very object that the request carries
      // as me.
      if (other === me) {
        throw new Refusal(400, 'user', 'This is your own profile.');
      }
      if (body.tag === UserTagType.Like) {
        world.likes.give(me, other);
      } else {
        world.likes.block(me, other);
      }
      return {};
    },
  );
};
