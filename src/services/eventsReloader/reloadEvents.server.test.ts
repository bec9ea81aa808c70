import {realtimeEvents} from '@/api/realtime/realtimeEvents';
import {NavigationService} from '@/navigation';
import {context} from '@/stores/context';
import {completed, signIn} from '../../../test/member';
import {startStandIn, until} from '../../../test/standIn';
import {reloadAfterGap} from './reloadEvents';

const standIn = startStandIn();

test('what lost events would have told shows, although the first loads fail', async () => {
  const {control, log, rule, world} = standIn.server;
  const {contacts, messages} = context;
  const me = signIn(standIn.server, control.member({gender: 'mal'}));
  const her = control.member({gender: 'fem'}).id;
  const openRoute = jest.spyOn(NavigationService, 'routeInStackWithName');
  openRoute.mockReturnValue({name: 'Chat', params: {id: her}});
  await completed(done => messages.actions.getSafeModeState({userId: her}, done));
  const hear = jest.spyOn(realtimeEvents, 'emit').mockReturnValue(undefined as never);
  control.act({member: her, does: 'write', to: me, text: 'Are you there?'});
  world.dialogs.switchSafeModeOff(world.member(her), world.member(me));
  hear.mockRestore();

  const lists = `/users/${me}/events`;
  const ofChat = [`/dialogs/messages/${me}:${her}`, `/users/dialogs/${me}/${her}/safemode`];
  const answers = (path: string) =>
    log.after().flatMap(request => (request.path === path && request.status) || []);
  const reloadTwiceInVain = async () => {
    log.clear();
    const ends = [lists, ...ofChat].map(path => rule({method: 'GET', path, status: 500}));
    reloadAfterGap();
    reloadAfterGap();
    await until(() => ofChat.every(path => answers(path).length === 2));
    ends.forEach(end => end());
  };

  await reloadTwiceInVain();
  const chat = () => messages.selectors.getConversation(her);
  await until(() => chat()?.messagesIds.length === 1 && chat()?.safeModeEnabled === false);
  await until(() => contacts.selectors.contacts.get(her));
  expect(ofChat.map(answers)).toEqual([
    [500, 500, 200],
    [500, 500, 200],
  ]);

  await reloadTwiceInVain();
  openRoute.mockReturnValue(undefined);
  await until(() => answers(lists).includes(200));
  expect(ofChat.map(answers)).toEqual([
    [500, 500],
    [500, 500],
  ]);
});
