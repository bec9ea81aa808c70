/*
 * Keeps the tags of a member, which are spread over several lists: a general set, lists that hold
 * one value at most, and some that can just be read here. Setting certain tags has consequences,
 * such as events, company for a newcomer or the start of a review, and these are left to the world
 * and its helpers. Boosts are handled here as well, as a balance that is used up and an end time
 * on the member.
 */
import {Type} from 'typebox';
import {
  UserTagType,
  WaitListAutoApproveType,
  WaitListTag,
  WelcomeBonusTag,
} from '@/api/enumerations';
import {WsEventType} from '@/api/realtime/wsEventType';
import {conflict} from '../errors';
import type {Area} from '../types';
import {addCompany} from '../world/addCompany';
import {BOOST_SPAN} from '../world/catalogue';
import {PERSONA} from '../world/Persona';
import {publicMedia} from '../world/records';
import {allTags, setAdvertising, setWelcomeBonus} from '../world/tagLists';
import {welcome} from '../world/welcome';

/**
 * Turns the stored single value into the list that clients expect; no value gives an empty list.
 */
const listOf = (tag: string | undefined) => (tag ? [tag] : []);

/** "[days.]hh:mm:ss" in milliseconds. */
const readSpan = (span: string) => {
  // The first part is the whole match and is skipped, and absent days count as 0. For 1.02:30:00
  // this gives 26 hours and 30 minutes, or 95,400,000 ms. Text that does not match would give NaN,
  // so callers have to check it against SPAN first.
  const [, days = 0, hours, minutes, seconds] = (span.match(SPAN) ?? []).map(part =>
    Number(part ?? 0),
  );
  return ((days * 24 + Number(hours)) * 60 + Number(minutes)) * 60_000 + Number(seconds) * 1000;
};
const SPAN = /^(?:(\d+)\.)?(\d{1,2}):(\d{2}):(\d{2})$/;

/** The general list, and the lists whose tags only the server sets. */
const generalTags: Area = (app, world) => {
  const Tag = Type.Object({tag: Type.String({minLength: 1})});

  // Spread into an array, because a Set would become an empty object in JSON.
  app.get('/users/:me/tags', async request => [...request.me.tags]);

  app.put('/users/:me/tags/:tag', {schema: {params: Tag}}, async request => {
    const {me, params} = request;
    // Has to be read before setTag, after which every tag would look old. It keeps a repeated
    // request from welcoming the member again.
    const isNew = !me.tags.has(params.tag);
    world.setTag(me, params.tag);
    if (isNew && params.tag === UserTagType.OnboardingComplete) {
      // Sent after the tag is set, so that the list in the event includes it.
      world.send(me.id, WsEventType.UserTagRegistrationCompleted, {tags: allTags(me)});
      if (world.habits.on) {
        welcome(world, me);
      }
      addCompany(world, me);
    }
    // The screen that sets this tag tells him of her like.
    if (params.tag === UserTagType.WLMalShown && world.habits.on) {
      world.likes.accept(world.member(PERSONA), me);
    }
    return {};
  });

  app.delete('/users/:me/tags/:tag', {schema: {params: Tag}}, async request => {
    world.unsetTag(request.me, request.params.tag);
    return {};
  });

  app.get('/users/:me/tags/vowels', async request => request.me.vowels);
  app.get('/users/:me/tags/campus', async request => request.me.campus);
  app.get('/users/:me/tags/verification', async request => [request.me.verification]);
  app.get('/users/:me/tags/experiments', async request => request.me.experiments);
  app.post('/users/:me/tags/experiments/:tag', {schema: {params: Tag}}, async request => {
    const {me, params} = request;
    // Adding a tag that is already there changes nothing, since the Set drops the duplicate.
    me.experiments = [...new Set([...me.experiments, params.tag])];
    return {};
  });
};

/** Lists that hold one tag or none. */
const singleTags: Area = (app, world) => {
  // The fixed paths below win over /tags/:tag in the router, whatever the order of registration,
  // so a PUT to waitlist does not end up in the general set.
  const Waiting = Type.Array(Type.Enum(WaitListTag), {maxItems: 1});
  app.get('/users/:me/tags/waitlist', async request => listOf(request.me.waitList));
  app.put('/users/:me/tags/waitlist', {schema: {body: Waiting}}, async request => {
    // An empty list leaves the tag undefined, which goes to setWaitList like any value other than
    // InProgress.
    const [tag] = request.body;
    if (tag === WaitListTag.InProgress) {
      world.reviews.start(request.me);
    } else {
      world.reviews.setWaitList(request.me, tag);
    }
    return {};
  });

  const Bonus = Type.Array(Type.Enum(WelcomeBonusTag), {maxItems: 1});
  app.get('/users/:me/tags/welcome.bonus', async request => listOf(request.me.welcomeBonus));
  app.put('/users/:me/tags/welcome.bonus', {schema: {body: Bonus}}, async request => {
    setWelcomeBonus(world, request.me, request.body[0]);
    return {};
  });

  const Text = Type.Array(Type.String({minLength: 1}), {maxItems: 1});
  app.get('/users/:me/tags/adv.company', async request => listOf(request.me.advertising));
  app.put('/users/:me/tags/adv.company', {schema: {body: Text}}, async request => {
    setAdvertising(world, request.me, request.body[0]);
    return {};
  });

  app.get('/users/:me/tags/appsflyerId', async request => listOf(request.me.appsFlyerId));
  app.put('/users/:me/tags/appsflyerId', {schema: {body: Text}}, async request => {
    // Takes the first entry; an empty list sets the field to undefined and so clears it.
    [request.me.appsFlyerId] = request.body;
    return {};
  });
};

export const tagsRoutes: Area = (app, world) => {
  generalTags(app, world);
  singleTags(app, world);

  app.get('/users/:me/tags/likes/delayed', async request => ({
    users: world.likes.delayedOf(request.me).map(member => ({
      userId: member.id,
      name: member.name,
      gender: member.gender,
      birthday: member.birthday,
      media: publicMedia(member),
    })),
  }));

  app.get('/moderation/:me/waitlist/declined/count', async request => ({
    count: request.me.declinedCount,
  }));

  const Offer = Type.Enum(WaitListAutoApproveType);
  // The body has to name a known offer, but which one makes no difference to the approval.
  app.put('/moderation/:me/waitlist/auto/approve', {schema: {body: Offer}}, async request => {
    world.reviews.approveEarly(request.me);
    return {};
  });

  app.get('/users/:me/owned/tags', async request => ({
    ownedTags: [{Tag: UserTagType.Boost, Count: request.me.boosts, Ttl: BOOST_SPAN}],
  }));

  // Uses the same pattern as readSpan, so a span that gets past validation can be computed.
  const Boost = Type.Object({
    tag: Type.Literal(UserTagType.Boost),
    ttl: Type.String({pattern: SPAN.source}),
  });
  app.put('/users/:me/owned/tags', {schema: {body: Boost}}, async (request, reply) => {
    const {me, body} = request;
    // Comes before the look at the balance, so a running boost gives a conflict even when none are
    // left.
    if (me.boostedUntil > Date.now()) {
      throw conflict('tag', 'Your profile is boosted already.');
    }
    // Nothing left to use: the empty 204 tells this apart from a boost that has started, and
    // nothing changes.
    if (me.boosts === 0) {
      return reply.code(204).send();
    }
    me.boosts -= 1;
    // A span of 00:30:00 puts the end 1,800,000 ms from now. The boost needs no timer, as its end
    // is compared with the clock.
    me.boostedUntil = Date.now() + readSpan(body.ttl);
    world.send(me.id, WsEventType.OwnedTagsChanged, {
      balance: me.boosts,
      change: -1,
      ttl: body.ttl,
    });
    return {};
  });
};
