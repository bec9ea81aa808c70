/*
 * Maps HTTP requests about packages, benefit codes, promotions and staff gifts to the purse and
 * the gifts of the world. The schemas check the form of a body; prices, repeated codes and
 * balances are left to the world, whose refusals pass through the handlers uncaught.
 */
import {Type} from 'typebox';
import type {Area} from '../types';
import {PACKAGES} from '../world/catalogue';
import {daysToSpan} from '../world/Gifts';

/** Packages that Voziz buy, codes, and what the staff gave. */
export const benefitsRoutes: Area = (app, world) => {
  app.get('/benefits/:me/packages', async () => ({packages: PACKAGES}));

  const Purchase = Type.Object({
    id: Type.String({minLength: 1}),
    count: Type.Integer({minimum: 1, maximum: 1000}),
  });
  app.post('/benefits/:me/packages/purchase', {schema: {body: Purchase}}, async request => {
    world.purse.buy(request.me, request.body.id, request.body.count);
    return {};
  });

  // The count is fixed at 1 because a code can be applied once per member.
  app.get('/benefits/codes/:me', async request => ({
    benefits: world.gifts.codesOf(request.me).map(type => ({type, count: 1})),
  }));

  const BenefitCode = Type.Object({type: Type.String({minLength: 1})});
  app.put('/benefits/codes/:me', {schema: {body: BenefitCode}}, async request => {
    world.gifts.applyCode(request.me, request.body.type);
    return {};
  });

  const PromoCode = Type.Object({id: Type.String({minLength: 1})});
  app.post('/benefits/:me/promocode', {schema: {body: PromoCode}}, async request => {
    const {days, eventName} = world.gifts.applyPromotion(request.me, request.body.id);
    // The length goes out as a time span, so 30 days become 30.00:00:00.
    return {meta: {eventName}, benefits: {tags: [{ttl: daysToSpan(days)}]}};
  });

  app.get('/users/:me/benefits/history', async request => world.gifts.historyOf(request.me));

  app.delete('/users/:me/benefits/history', async request => {
    world.gifts.markAnnounced(request.me);
    return {};
  });
};
