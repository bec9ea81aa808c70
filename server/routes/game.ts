import type {Area} from '../types';
import {partnerIn} from './dialogs';

/** The card game; its moves are messages. */
export const gameRoutes: Area = (app, world) => {
  app.get<{Params: {pair: string}}>('/dialogs/messages/:pair/game/status', async request =>
    world.dialogs.gameStatus(request.me.id, partnerIn(request.params.pair, request.me.id)),
  );
};
