/*
 * Walks through a failed load, which brings the built-in stickers, and a successful one, which
 * replaces them for good.
 */
import {completed, signIn} from '../../../test/member';
import {startStandIn} from '../../../test/standIn';
import {context} from '../context';

const standIn = startStandIn();

test('the own stickers serve until the server has sent its list; that one stays', async () => {
  signIn(standIn.server, standIn.server.control.member());
  const {actions, selectors} = context.stickers;
  const load = () => completed(actions.fetchStickersConfig);
  // Holds for one request only, so the next load can succeed.
  standIn.server.rule({path: '/dialogs/config/stickers/orvel', status: 500, times: 1});
  await load();
  expect(selectors.stickerPacks).toMatchObject([{category: 'default', stickers: {length: 62}}]);
  expect(selectors.getStickerById('orvel__default__lover')).toMatchObject({width: 160, height: 56});

  const image = {url: '/a.webp', width: 10, height: 10};
  const stickers = [
    {stickerId: '1', category: 'cats', ...image},
    {stickerId: '2', category: 'dogs', ...image, enabled: false},
    {stickerId: '3', category: 'cats', ...image},
    {stickerId: '4', ...image},
  ];
  const config = {path: '/dialogs/config/stickers/orvel', status: 200, body: {stickers}};
  standIn.server.rule({...config, times: 1});
  await load();
  // The rule above is used up by the first load. This one has to complete without a request and
  // leave the list as it is.
  await load();
  // Sticker 2 is disabled, so its pack exists but is empty.
  expect(selectors.stickerPacks).toMatchObject([
    {category: 'cats', stickers: [{id: '1'}, {id: '3'}]},
    {category: 'dogs', stickers: []},
  ]);
  expect(selectors.getStickerById('2')?.enabled).toBe(false);
  // Sticker 4 has no category and is skipped altogether.
  expect(selectors.getStickerById('4')).toBeNull();
});
