/*
 * Signs members in, creates accounts and changes what belongs to one: credentials, confirmation of
 * the address, devices, push addresses and the badge count. The handlers keep no state of their
 * own; they read and change the world and its sessions. A fresh sign-in or a new account opens a
 * session whose token travels back in the X-Token header, while a request that already brings a
 * session token gets no new one. Routes marked open include those needed before there is a
 * session; many of the others work on request.me, which has to be set before the handler runs.
 */
import {Type} from 'typebox';
import {UserTagType} from '@/api/enumerations';
import {WsEventType} from '@/api/realtime/wsEventType';
import {Refusal, unauthorized} from '../errors';
import {readAuthorization} from '../http';
import type {Area} from '../types';
import {SAN_FRANCISCO, type WorldMember} from '../world/members';
import type {World} from '../world/World';

const PROVIDERS = ['Google', 'Apple', 'Facebook'];

const taken = () => new Refusal(400, 'email', 'This address is already taken.');

/**
 * Accounts made through a provider and demo accounts have no address, so the answer carries an
 * empty text for them.
 */
const identityOf = (member: WorldMember) => ({id: member.id, email: member.email ?? ''});

/** The member whose credentials the header holds: password, provider or an open session. */
const signIn = (world: World, header: string | undefined) => {
  const {scheme = '', value} = readAuthorization(header);
  if (scheme === 'Token') {
    const reset = world.sessions.useResetToken(value);
    const id = world.sessions.memberOf(value);
    // A token reported as expired is refused even if memberOf finds an id for it. The last check
    // covers an id whose member is no longer in the world.
    if (reset === 'expired' || id === undefined || !world.members.has(id)) {
      throw unauthorized();
    }
    return {member: world.member(id), isNewSession: false};
  }
  if (PROVIDERS.includes(scheme)) {
    const provider = `${scheme.toLowerCase()}://${value}`;
    const member = [...world.members.values()].find(candidate => candidate.provider === provider);
    if (!member) {
      throw unauthorized();
    }
    return {member, isNewSession: true};
  }
  const [email = '', ...password] = Buffer.from(value, 'base64').toString('utf8').split(':');
  const member = scheme === 'Basic' ? world.byEmail(email) : undefined;
  // Wrong address, wrong password and unknown scheme end in the same refusal. An account without a
  // password cannot be entered this way, because undefined never equals the joined text.
  if (!member || member.password !== password.join(':')) {
    throw unauthorized();
  }
  return {member, isNewSession: true};
};

/**
 * The token carries the address as well as the id, so a link stops working once the member has
 * changed the address. Call this after the new address is set on the member, or the link will name
 * the old one.
 */
const sendConfirmation = (world: World, member: WorldMember, host: string) => {
  const token = Buffer.from(JSON.stringify({id: member.id, email: member.email})).toString(
    'base64url',
  );
  world.mail(
    member,
    'Confirm your e-mail address',
    `http://${host}/#emit=command.notifications.email.confirm&token=${token}`,
  );
};

/** The address decides what becomes of a new account, so that a tester can choose. */
const createAccount = (world: World, fields: Partial<WorldMember>) => {
  const email = fields.email ?? '';
  return world.add({
    ...fields,
    place: SAN_FRANCISCO,
    tags: new Set([UserTagType.IsOnboardingGranted, UserTagType.Unapproved]),
    campus: email.includes('+campus') ? ['campus.test'] : [],
    advertising: email.includes('+aibot') ? 'ai.bot.flow' : undefined,
  });
};

export const accountRoutes: Area = (app, world) => {
  app.get('/identity', {config: {open: true}}, async (request, reply) => {
    const {member, isNewSession} = signIn(world, request.headers.authorization);
    if (isNewSession) {
      reply.header('X-Token', world.sessions.open(member.id));
    }
    return identityOf(member);
  });

  const NewIdentity = Type.Object({
    email: Type.String({minLength: 3}),
    password: Type.Optional(Type.String({minLength: 1})),
  });
  app.put(
    '/identity',
    {config: {open: true}, schema: {body: NewIdentity}},
    async (request, reply) => {
      const {email, password} = request.body;
      const [, system] = email.match(/^(google|apple|facebook):\/\/./) ?? [];
      // Provider accounts need no password. For the others a missing password is reported first,
      // even when the address is wrong too, because the refusal can name one field.
      if (!system && (!password || !/^[^\s@]+@[^\s@]+$/.test(email.trim()))) {
        throw new Refusal(400, password ? 'email' : 'password', 'Please check what you entered.');
      }
      const isTaken = system
        ? [...world.members.values()].some(member => member.provider === email)
        : world.byEmail(email) !== undefined;
      if (isTaken) {
        throw taken();
      }
      // The session belongs to the id that createAccount hands out, so the account has to exist
      // before the header can be set. The mail is left out for provider accounts, which have no
      // address to confirm.
      const member = createAccount(
        world,
        system ? {provider: email} : {email: email.trim(), password},
      );
      reply.header('X-Token', world.sessions.open(member.id));
      if (member.email) {
        sendConfirmation(world, member, request.host);
      }
      world.send(member.id, WsEventType.UserCreated);
      return identityOf(member);
    },
  );

  const IdentityChange = Type.Object(
    {
      email: Type.Optional(Type.String({pattern: '^\\s*[^\\s@]+@[^\\s@]+\\s*$'})),
      password: Type.Optional(Type.String({minLength: 1})),
    },
    {minProperties: 1},
  );
  app.patch('/identity', {schema: {body: IdentityChange}}, async request => {
    const {email, password} = request.body;
    const {me} = request;
    if (email) {
      // Finding the member itself is no conflict, so sending the current address again is
      // accepted; it still has to be confirmed anew.
      const owner = world.byEmail(email);
      if (owner && owner !== me) {
        throw taken();
      }
      me.email = email.trim();
      // The confirmation belonged to the former address. The tag goes before the new link is
      // mailed, and links mailed for the former address fail from here on, as their e-mail no
      // longer matches.
      world.unsetTag(me, UserTagType.EmailConfirmed);
      sendConfirmation(world, me, request.host);
    }
    // A change of the address alone leaves the password as it was.
    me.password = password ?? me.password;
    return identityOf(me);
  });

  const Reminder = Type.Object({
    type: Type.Literal('password'),
    email: Type.String({minLength: 3}),
  });
  app.post(
    '/reminders/password',
    {config: {open: true}, schema: {body: Reminder}},
    async request => {
      const member = world.byEmail(request.body.email);
      // An unknown address gets the same empty answer as a known one, so the reply does not tell
      // whether there is an account.
      if (member) {
        const token = world.sessions.makeResetToken(member.id);
        world.mail(
          member,
          'Reset your password',
          `http://${request.host}/#overlay,password&token=${token}`,
        );
      }
      return {};
    },
  );

  app.get<{Params: {address: string}}>(
    '/electronicmail/addresses/:address',
    {config: {open: true}},
    async request => {
      const address = Buffer.from(request.params.address, 'base64').toString('utf8');
      // Stricter than the check at sign-up, since the part after the @ needs a dot: a@b can open
      // an account but is reported as not valid here.
      return {valid: /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(address)};
    },
  );

  app.patch('/notifications/confirmation/electronicmail', async request => {
    const token = typeof request.body === 'string' ? request.body : '';
    // Stays without an id when parsing fails, which then cannot match the id of the signed-in
    // member.
    let confirmed: {id?: string; email?: string} = {};
    try {
      confirmed = JSON.parse(Buffer.from(token, 'base64url').toString('utf8'));
    } catch {
      // An unreadable token is refused below like an outdated one.
    }
    // The link has to be opened by the member it was made for, and while the address it names is
    // still the current one.
    if (confirmed.id !== request.me.id || confirmed.email !== request.me.email) {
      throw new Refusal(400, 'token', 'This link is not valid any more.');
    }
    world.setTag(request.me, UserTagType.EmailConfirmed);
    return {};
  });

  app.post('/demo/identity', {config: {open: true}}, async () => {
    // Unlike an account from PUT /identity, this one has neither credentials nor the Unapproved
    // tag. The token in the answer is the way into it.
    const demo = world.add({isDemo: true, tags: new Set([UserTagType.IsOnboardingGranted])});
    return {userId: demo.id, token: world.sessions.open(demo.id)};
  });

  app.get<{Params: {device: string}}>(
    '/objects/token/:device',
    {config: {open: true}},
    async request => ({token: world.deviceTokens.get(request.params.device) ?? null}),
  );

  const DeviceToken = Type.Object({token: Type.Union([Type.String(), Type.Null()])});
  app.patch<{Params: {device: string}; Body: {token: string | null}}>(
    '/objects/token/:device',
    {config: {open: true}, schema: {body: DeviceToken}},
    async request => {
      // The validator turns null into an empty text.
      const token = request.body.token || null;
      if (!token) {
        world.deviceTokens.delete(request.params.device);
      } else if (readAuthorization(request.headers.authorization).value === token && request.me) {
        // Reached only if the Authorization header holds the very token that is to be stored and
        // request.me is set, so one cannot store the token of another session.
        world.deviceTokens.set(request.params.device, token);
      } else {
        throw unauthorized();
      }
      return {token};
    },
  );

  app.get('/location', {config: {open: true}}, async () => ({
    country: SAN_FRANCISCO.country,
    city: SAN_FRANCISCO.city,
  }));

  // Asked for its Date header alone.
  app.get('/null', {config: {open: true}}, async () => ({}));

  const Devices = Type.Array(Type.Object({name: Type.String(), meta: Type.Optional(Type.Any())}));
  app.post('/users/:me/devices', {schema: {body: Devices}}, async request => {
    // Replaces the whole list, so a device missing from the body is forgotten.
    request.me.devices = request.body;
    return {};
  });

  const PushAddress = Type.Object({
    address: Type.String({pattern: '@(android|ios)$'}),
    channel: Type.Union([Type.Literal('cloudmessages'), Type.Literal('liveactivitystart')]),
  });
  app.post('/notifications/addresses/:me', {schema: {body: PushAddress}}, async request => {
    const {me, body} = request;
    // The former entry is taken out first. Registering an address again therefore moves it to the
    // new channel instead of listing it twice.
    me.pushAddresses = [...withoutAddress(me, body.address), body];
    return {};
  });

  app.delete('/notifications/addresses/:me', {schema: {body: PushAddress}}, async request => {
    // The schema asks for a channel here too, but the address alone decides what is removed.
    // Removing an unknown address changes nothing.
    request.me.pushAddresses = withoutAddress(request.me, request.body.address);
    return {};
  });

  app.put('/notifications/cloudmessages/badges/:me', async request => {
    // The body is the bare count, as text or as a number: "3" and 3 both become 3, while 1.5, -1
    // and words are refused.
    const badge = Number(request.body);
    if (!Number.isInteger(badge) || badge < 0) {
      throw new Refusal(400, 'badge', 'The count is a whole number.');
    }
    request.me.badge = badge;
    return {};
  });
};

/**
 * Returns a new array and leaves the member's own untouched; the caller assigns the result. Being
 * declared below accountRoutes does no harm, since the handlers use it after the module has
 * loaded.
 */
const withoutAddress = (member: WorldMember, address: string) =>
  member.pushAddresses.filter(known => known.address !== address);
