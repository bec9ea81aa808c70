/*
 * Registers the routes through which a signed-in member reads, writes and changes chats. Handlers
 * with a pair in their path first pass it to `partnerIn`, which yields the other member's id or
 * refuses, and then call `world.dialogs` with both ids. Message ids from the path go through
 * `messageIdOf`. Schemas check the shape of bodies and queries, while rules that depend on the
 * sender, such as the start of a tag, are checked by hand before anything is posted.
 */
import {Type} from 'typebox';
import {CardGameAction} from '@/api/enumerations';
import type {ServerMessage, ServerMessageMeta} from '@/api/records';
import {STICKERS} from '../data/stickers';
import {forbidden, Refusal} from '../errors';
import type {Area} from '../types';

/** The other member of a dialog that is addressed as "lower id:higher id". */
export const partnerIn = (pair: string, me: string): string => {
  // Text that does not match leaves both parts empty and ends in the same 400 as a wrong order.
  // The ids are compared as numbers, because as strings "9" would sort after "12" and "9:12" would
  // be refused.
  const [, lower = '', higher = ''] = pair.match(/^(\d+):(\d+)$/) ?? [];
  if (!lower || Number(lower) >= Number(higher)) {
    throw new Refusal(400, 'dialog', 'A dialog is named by two ids, the lower one first.');
  }
  // Here the ids are compared as text, so for member 9 the pair "09:12" passes the order check and
  // is still forbidden.
  if (me !== lower && me !== higher) {
    throw forbidden('dialog');
  }
  return me === lower ? higher : lower;
};

const messageIdOf = (id: string) => {
  // The pattern is needed because `Number` alone would turn an empty text into 0 and "1e3" into
  // 1000.
  if (!/^\d+$/.test(id)) {
    throw new Refusal(400, 'id', 'Messages have numbers.');
  }
  return Number(id);
};

// `deleteAfter` is checked by hand: the validator would turn its null into 0, and 0 shows once.
const Meta = Type.Object({
  game: Type.Optional(Type.Object({action: Type.Enum(CardGameAction)})),
  isVideoTry: Type.Optional(Type.Boolean()),
});

const Draft = Type.Object({
  tag: Type.String({pattern: '^\\d+_\\d+$'}),
  text: Type.String(),
  reference: Type.Optional(Type.String({pattern: '^((photo|video|sticker|giphy):///|cheer).+'})),
  meta: Type.Optional(Meta),
});

/** The GIFs of seeded chats were sent before anybody knew under which address the server is reached. */
const withGifHost = (message: ServerMessage, origin: string): ServerMessage => {
  // A steered member may have written anything there.
  const reference = typeof message.meta?.reference === 'string' ? message.meta.reference : '';
  // Matches only if the path follows the scheme directly. A reference with a host in between gives
  // no `path`, and its message is returned unchanged.
  const [, path] = reference.match(/^giphy:\/\/\/(\/v1\/gifs\/.+)$/) ?? [];
  return path
    ? {...message, meta: {...message.meta, reference: `giphy:///${origin}${path}`}}
    : message;
};

type Pair = {Params: {pair: string}};
type OneMessage = {Params: {pair: string; id: string}};

export const dialogsRoutes: Area = (app, world) => {
  const Page = Type.Object({
    select: Type.Optional(Type.Integer({minimum: 1})),
    omit: Type.Optional(Type.Integer({minimum: 0})),
  });
  app.get<Pair & {Querystring: {select?: number; omit?: number}}>(
    '/dialogs/messages/:pair',
    {schema: {querystring: Page}},
    async request => {
      const {omit, select} = request.query;
      const other = partnerIn(request.params.pair, request.me.id);
      const page = world.dialogs.page(request.me.id, other, omit, select);
      return page.map(message => withGifHost(message, `${request.protocol}://${request.host}`));
    },
  );

  type Body = {tag: string; text: string; reference?: string; meta?: ServerMessageMeta};
  app.post<Pair & {Body: Body}>(
    '/dialogs/messages/:pair',
    {schema: {body: Draft}},
    async request => {
      const {me, body} = request;
      const {tag, text, reference, meta} = body;
      const other = partnerIn(request.params.pair, me.id);
      const {deleteAfter} = meta ?? {};
      // The underscore is part of the check: without it member 1 could send the tag "12_5".
      if (!tag.startsWith(`${me.id}_`)) {
        throw new Refusal(400, 'tag', 'A tag begins with the id of its sender.');
      }
      // Null and undefined both pass, and so does 0. `Number.isFinite` converts nothing, so the
      // text "5" is refused just like a negative number.
      if (deleteAfter != null && !(Number.isFinite(deleteAfter) && deleteAfter >= 0)) {
        throw new Refusal(400, 'meta.deleteAfter', 'This is a time in milliseconds.');
      }
      // Blank text is accepted if something else carries the message: a skipped card, for example,
      // has an empty text and a `meta.game`.
      if (!text.trim() && !reference && !meta?.game && !meta?.isVideoTry) {
        throw new Refusal(400, 'text', 'This message is empty.');
      }
      world.habits.origin = `${request.protocol}://${request.host}`;
      world.dialogs.post(me, other, {tag, text, reference, meta});
      return {};
    },
  );

  // The pattern asks for at least one character that is not white space, so an edit cannot leave a
  // message blank.
  const Change = Type.Object({
    text: Type.Optional(Type.String({pattern: '\\S'})),
    meta: Type.Optional(Type.Object({deletedBy: Type.Optional(Type.String())})),
  });
  app.patch<OneMessage & {Body: {text?: string; meta?: {deletedBy?: string}}}>(
    '/dialogs/messages/:pair/:id',
    {schema: {body: Change}},
    async request => {
      const {me, body, params} = request;
      const other = partnerIn(params.pair, me.id);
      const id = messageIdOf(params.id);
      // Text wins: a body with both text and `deletedBy` is an edit, and a body with neither ends
      // in the refusal below.
      if (body.text !== undefined) {
        world.dialogs.edit(me.id, other, id, body.text);
      } else if (body.meta?.deletedBy === me.id) {
        world.dialogs.delete(me.id, other, id);
      } else {
        throw new Refusal(400, 'meta.deletedBy', 'A message is deleted in one’s own name.');
      }
      return {};
    },
  );

  const Read = Type.Object({read: Type.Literal(true)});
  app.put<OneMessage>('/dialogs/messages/:pair/:id', {schema: {body: Read}}, async request => {
    const other = partnerIn(request.params.pair, request.me.id);
    world.dialogs.read(request.me.id, other, messageIdOf(request.params.id));
    return {};
  });

  app.delete<Pair & {Querystring: {deleteAll?: string}}>(
    '/dialogs/messages/:pair/period',
    async request => {
      const other = partnerIn(request.params.pair, request.me.id);
      // Only the exact text "true" clears the chat; a missing parameter is refused as well.
      if (request.query.deleteAll !== 'true') {
        throw new Refusal(400, 'deleteAll', 'Only whole chats can be deleted.');
      }
      world.dialogs.clear(request.me.id, other);
      return {};
    },
  );

  app.patch<OneMessage>('/dialogs/messages/media/disappear/:pair/:id', async request => {
    const other = partnerIn(request.params.pair, request.me.id);
    world.dialogs.disappear(request.me.id, other, messageIdOf(request.params.id));
    return {};
  });

  app.post<{Params: {other: string; me: string; id: string}}>(
    '/dialogs/messages/sender/:other/recipient/:me/:id/buy',
    async ({me, params}) => ({
      Success: world.dialogs.buy(me, params.other, messageIdOf(params.id)),
    }),
  );

  app.post('/dialogs/messages/:me/ai/available', async request => {
    world.persona.introduce(request.me);
    return {};
  });

  app.get('/dialogs/config/stickers/orvel', async () => ({stickers: STICKERS}));
};
