/*
 * Registers the requests under `/_control` and passes each on to the control, the log, the rules
 * or the reset function. Two hooks run before the handlers: one turns away requests from other
 * machines or foreign pages, the other refuses unknown keys in a body. In Fastify a hook holds for
 * the whole scope it is added to, so `app` should be a scope apart from the application's own
 * routes. Handlers with nothing to report answer with an empty object, so that clients can parse
 * every answer as JSON.
 */
import {type TObject, Type} from 'typebox';
import {Refusal} from '../errors';
import type {Server} from '../types';
import {DEEDS} from '../world/Habits';
import {AccountFields} from './accountFields';
import type {Control} from './createControl';
import {Crowd} from './crowd';
import {mailsPage} from './mailsPage';
import {Push} from './push';
import type {RequestLog} from './RequestLog';
import type {Rules} from './Rules';

type Controls = {control: Control; log: RequestLog; rules: Rules; reset: () => void};

const Id = Type.Object({id: Type.String()});
const Text = Type.String({minLength: 1});

const LOCAL = /^(::ffff:)?127\.|^::1$/;
/**
 * Anchored at both ends, so `localhost:8787` passes but `localhost.example.com` does not.
 */
const LOCAL_HOST = /^(localhost|127(\.\d+){3}|\[::1\])(:\d+)?$/;

/** Steering for tests and testers. The application never calls these. */
export const controlRoutes = (app: Server, {control, log, rules, reset}: Controls) => {
  // The server may listen to a whole network, so that phones reach it; this part does not.
  app.addHook('onRequest', async request => {
    if (!LOCAL.test(request.ip)) {
      throw new Refusal(403, 'control', 'This is answered on the same machine only.');
    }
    // A browser on this machine sends requests for any page, which may also give the machine a name
    // of its own. The log holds passwords and tokens.
    const {host = '', origin = `http://${host}`} = request.headers;
    if (!LOCAL_HOST.test(host) || origin !== `http://${host}`) {
      throw new Refusal(403, 'control', 'This is not for the pages of others.');
    }
  });

  // The application's requests may hold keys that the server does not know. Here such a key is a
  // slip in a test, which would otherwise go unnoticed.
  app.addHook('preValidation', async request => {
    // Looks at the top level only; a slip inside `photo` or `gift` is not found here. `Object`
    // turns a null body into an object without keys, and a route without a body schema has nothing
    // to compare.
    const body = request.routeOptions.schema?.body as TObject | undefined;
    const unknown = Object.keys(body ? Object(request.body) : {}).find(
      key => !(key in (body?.properties ?? {})),
    );
    // The first unknown key is named as the source of the refusal, so a body with `gendr` points
    // straight at `gendr`.
    if (unknown !== undefined) {
      throw new Refusal(400, unknown, 'There is no such field.');
    }
  });

  app.post('/_control/reset', async () => {
    reset();
    return {};
  });

  // Only `path` is required; a rule narrows its requests by `method` and `query` and runs out
  // after `times`.
  const NewRule = Type.Object({
    method: Type.Optional(Text),
    path: Text,
    query: Type.Optional(Type.Record(Type.String(), Type.String())),
    times: Type.Optional(Type.Integer({minimum: 1})),
    status: Type.Optional(Type.Integer({minimum: 200, maximum: 599})),
    body: Type.Optional(Type.Unknown()),
    headers: Type.Optional(Type.Record(Type.String(), Type.String())),
    delayMs: Type.Optional(Type.Integer({minimum: 0})),
    holdMs: Type.Optional(Type.Integer({minimum: 0})),
    silent: Type.Optional(Type.Boolean()),
    drop: Type.Optional(Type.Boolean()),
    breakAfter: Type.Optional(Type.Integer({minimum: 0})),
  });
  // The id in the answer is what the deletion of a single rule takes.
  app.post('/_control/rules', {schema: {body: NewRule}}, async request => ({
    id: rules.add(request.body),
  }));
  app.delete('/_control/rules', async () => {
    rules.remove();
    return {};
  });
  app.delete('/_control/rules/:id', {schema: {params: Id}}, async request => {
    // Ids in a path are texts, while `remove` takes a number. Called without one, as above, it
    // clears the rules as a whole.
    rules.remove(Number(request.params.id));
    return {};
  });

  const Since = Type.Object({after: Type.Optional(Type.Integer())});
  app.get('/_control/log', {schema: {querystring: Since}}, async request =>
    log.after(request.query.after),
  );
  // The type has to be set, since Fastify would send a string as plain text and a browser would
  // show the markup.
  app.get('/_control/mails', async (_request, reply) =>
    reply.type('text/html').send(mailsPage(log.after())),
  );

  // Higher ids are the server's to give.
  const NewAccount = Type.Object({
    ...AccountFields.properties,
    id: Type.Optional(Type.String({pattern: '^[1-9]\\d{0,2}$'})),
  });
  // The pattern admits ids from 1 to 999: `42` fits, `0`, `007` and `1000` do not. Without an id
  // the world gives one. The answer holds the id and an open token, so no sign-in has to follow.
  app.post('/_control/members', {schema: {body: NewAccount}}, async request =>
    control.member(request.body),
  );
  // This schema has no `id`, so a body that tries to change the id is refused as an unknown field.
  app.patch('/_control/members/:id', {schema: {params: Id, body: AccountFields}}, async request => {
    control.change(request.params.id, request.body);
    return {};
  });

  // The ids come in the order in which the members were made, so a test can pick one by its index.
  app.post('/_control/crowd', {schema: {body: Crowd}}, async request => ({
    ids: control.crowd(request.body),
  }));

  const Chat = Type.Object({
    member: Text,
    to: Text,
    messages: Type.Integer({minimum: 1, maximum: 100_000}),
  });
  app.post('/_control/chats', {schema: {body: Chat}}, async request => {
    const {member, to, messages} = request.body;
    control.chat(member, to, messages);
    return {};
  });

  const Event = Type.Object({member: Text, type: Text, payload: Type.Optional(Type.Unknown())});
  // Neither the type nor the payload is compared with the known events, so a test can also send
  // one that the application does not expect.
  app.post('/_control/events', {schema: {body: Event}}, async request => {
    const {member, type, payload} = request.body;
    control.event(member, type, payload);
    return {};
  });

  // The allowed deeds come from the list in `Habits`, so a deed added there is accepted here
  // without a change.
  const Deed = Type.Object({
    member: Text,
    does: Type.Enum(DEEDS),
    to: Text,
    text: Type.Optional(Type.String()),
    meta: Type.Optional(Type.Record(Type.String(), Type.Unknown())),
  });
  app.post('/_control/act', {schema: {body: Deed}}, async request => {
    control.act(request.body);
    return {};
  });

  app.post('/_control/pushes', {schema: {body: Push}}, async request => {
    control.push(request.body);
    return {};
  });

  const Post = Type.Object({
    member: Text,
    text: Type.Optional(Type.String()),
    reference: Type.Optional(Text),
    likes: Type.Optional(Type.Integer()),
    dislikes: Type.Optional(Type.Integer()),
    meta: Type.Optional(Type.Record(Type.String(), Type.Unknown())),
  });
  // `member` says who receives the post and is split off, so that it does not become part of the
  // post itself.
  app.post('/_control/posts', {schema: {body: Post}}, async ({body: {member, ...post}}) => ({
    id: control.post(member, post),
  }));

  // Up to a day in either direction, in minutes; a negative number puts the time in the past.
  // Fractions are allowed, so 0.5 means 30 seconds from now.
  const Minutes = Type.Optional(Type.Number({minimum: -1440, maximum: 1440}));
  const DrawTimes = Type.Object({endsIn: Minutes, claimEndsIn: Minutes});
  app.put('/_control/draw', {schema: {body: DrawTimes}}, async request => {
    control.moveDraw(request.body);
    return {};
  });

  const Product = Type.Object({
    sku: Type.String(),
    amount: Type.Number(),
    price: Type.Number(),
    currency: Type.String(),
    meta: Type.Any(),
  });
  app.put('/_control/products', {schema: {body: Type.Array(Product)}}, async request => {
    control.setProducts(request.body);
    return {};
  });

  const Switch = Type.Object({on: Type.Boolean()});
  app.put('/_control/habits', {schema: {body: Switch}}, async request => {
    control.setHabits(request.body.on);
    return {};
  });
};
