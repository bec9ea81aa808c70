import {Type} from 'typebox';
import {drawRules} from '@/stores/benefits/drawRules';
import type {Area} from '../types';
import {DRAW_END_HOUR} from '../world/Draw';

/** The daily prize draw of campus students. */
export const drawRoutes: Area = (app, world) => {
  // Times of day are on the clocks of Los Angeles.
  app.get('/benefits/dailydrop/config/orvel', {config: {open: true}}, async request => ({
    startDate: '2025-02-05T00:00:00.000Z',
    dailyDrawEndTime: `${DRAW_END_HOUR}:00:00`,
    dailyDrawClaimTime: '24:00:00',
    welcomeBonusAmount: 10,
    rules: drawRules(`${request.protocol}://${request.host}/terms`),
  }));

  app.get('/benefits/:me/dailydrop/status', async request => world.draw.statusOf(request.me));

  app.get('/benefits/:me/dailydrop/history', async request => world.draw.resultOf(request.me));

  app.post('/benefits/:me/dailydrop/history', async request => {
    world.draw.claim(request.me);
    return {};
  });

  const Period = Type.Object({type: Type.Literal('weekly')});
  app.get('/benefits/dailydrop/history', {schema: {querystring: Period}}, async () => ({
    result: world.draw.weeklyWinners(),
  }));
};
