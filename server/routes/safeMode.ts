/*
 * Lets a member read and switch off the safe mode of a chat, and push notices about it to the
 * other side. The state lives in world.dialogs; the notice routes leave it alone, so switching off
 * and telling the other member take two separate requests.
 */
import {Type} from 'typebox';
import type {Area} from '../types';

const STOP_WORDS = ['cash'];

/** Safe mode of a chat, and the notices about it. */
export const safeModeRoutes: Area = (app, world) => {
  type Two = {Params: {me: string; other: string}};

  app.get('/users/dialogs/safemode/config', async () => ({stopWords: STOP_WORDS}));

  app.get<Two>('/users/dialogs/:me/:other/safemode', async ({me, params}) => ({
    enabled: world.dialogs.hasSafeMode(me, world.member(params.other)),
  }));

  // With the literal false, a request to switch safe mode on fails validation.
  const Off = Type.Object({enabled: Type.Literal(false)});
  app.put<Two>('/users/dialogs/:me/:other/safemode', {schema: {body: Off}}, async request => {
    world.dialogs.switchSafeModeOff(request.me, world.member(request.params.other));
    return {};
  });

  app.post<Two>('/notifications/safemode/:me/:other/disabled', async ({me, params}) => {
    // The other member receives this, so the link names the sender, whose chat it opens.
    world.push(world.member(params.other), {
      title: me.name,
      text: `${me.name} has switched safe mode off for your chat.`,
      importance: 'high',
      uri: `orvel:///dialogs/${me.id}`,
    });
    return {};
  });

  app.post<Two>('/notifications/video/safemode/:me/:other', async ({me, params}) => {
    world.push(world.member(params.other), {
      title: me.name,
      text: `${me.name} wants to send you a video. Switch safe mode off to see it.`,
      importance: 'high',
      uri: `orvel:///dialogs/${me.id}`,
    });
    return {};
  });

  // Only taken note of, which the request log does.
  app.post<Two>('/notifications/skip/:me/:other', async () => ({}));
};
