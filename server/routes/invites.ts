/*
 * Checks the parameters of requests about invitation codes and passes them on to `world.invites`,
 * together with the signed-in member. A code travels with its type throughout, from its creation
 * to the moment when the link it made is undone.
 */
import {Type} from 'typebox';
import {InviteCodeType} from '@/api/enumerations';
import {Refusal} from '../errors';
import type {Area} from '../types';

const TYPES = Object.values(InviteCodeType);
const CodeType = Type.Enum(TYPES);

/** Invitation codes for partners and for fellow students. */
export const invitesRoutes: Area = (app, world) => {
  const Types = Type.Object({types: Type.String()});
  app.get('/benefits/:me/invites', {schema: {querystring: Types}}, async request => {
    const wanted = request.query.types.split(',');
    const types = TYPES.filter(type => wanted.includes(type));
    // The known types are picked from the list, so a differing length reveals an unknown name. It
    // also refuses repeated ones: "partner,partner" has two wanted names but only one match. An
    // empty text counts as one unknown name.
    if (types.length !== wanted.length) {
      throw new Refusal(400, 'types', 'There is no such kind of invitation.');
    }
    return {invites: world.invites.listOf(request.me, types)};
  });

  const OfType = Type.Object({type: CodeType});
  // Although this is a GET, it calls `create`, so it should not be treated as a mere lookup.
  app.get('/benefits/:me/invites/code/:type', {schema: {params: OfType}}, async request => ({
    code: world.invites.create(request.me, request.params.type),
  }));

  const OwnCode = Type.Object({code: Type.String(), type: CodeType});
  app.delete(
    '/benefits/:me/invites/code/:code/:type',
    {schema: {params: OwnCode}},
    async request => {
      world.invites.withdraw(request.me, request.params.code, request.params.type);
      return {};
    },
  );

  const Received = Type.Object({inviter: Type.String(), code: Type.String(), type: CodeType});
  app.get(
    '/benefits/:me/invites/:inviter/:code/:type/availability',
    {schema: {params: Received}},
    async request => {
      const {inviter, code, type} = request.params;
      return {isAvailable: world.invites.isAvailable(request.me, inviter, code, type)};
    },
  );

  app.put('/benefits/:me/invites', {schema: {body: OwnCode}}, async request => {
    world.invites.accept(request.me, request.body.code, request.body.type);
    return {};
  });

  // The other member comes first in this path and `:me` second, the reverse of the availability
  // route.
  const Link = Type.Object({other: Type.String(), code: Type.String(), type: CodeType});
  app.delete(
    '/benefits/:other/invites/:me/:code/:type',
    {schema: {params: Link}},
    async request => {
      const {other, code, type} = request.params;
      world.invites.unlink(request.me, other, code, type);
      return {};
    },
  );
};
