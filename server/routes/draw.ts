/*
 * Exposes the state of `world.draw` over HTTP; the handlers hold no state of their own. End and
 * claim times are read anew for each request, so a draw that moves on is seen at once.
 */
import {Type} from 'typebox';
import {drawRules} from '@/stores/benefits/drawRules';
import type {Area} from '../types';

/** The daily prize draw of campus students. */
export const drawRoutes: Area = (app, world) => {
  app.get('/benefits/dailydrop/config/orvel', {config: {open: true}}, async request => ({
    startDate: '2025-02-05T00:00:00.000Z',
    dailyDrawEndTime: world.draw.endTime,
    dailyDrawClaimTime: world.draw.claimTime,
    welcomeBonusAmount: 10,
    rules: drawRules(`${request.protocol}://${request.host}/terms`),
  }));

  app.get('/benefits/:me/dailydrop/status', async request => world.draw.statusOf(request.me));

  app.get('/benefits/:me/dailydrop/history', async request => world.draw.resultOf(request.me));

  app.post('/benefits/:me/dailydrop/history', async request => {
    world.draw.claim(request.me);
    return {};
  });

  // The handler does not read the period, since the schema lets no other value than "weekly"
  // through.
  const Period = Type.Object({type: Type.Literal('weekly')});
  app.get('/benefits/dailydrop/history', {schema: {querystring: Period}}, async () => ({
    result: world.draw.weeklyWinners(),
  }));
};
