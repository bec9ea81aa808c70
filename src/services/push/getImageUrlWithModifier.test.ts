/*
 * Checks which address a push's picture is loaded from, first without a configuration and then
 * with one. The order matters, because the context is shared and the second test fills it for
 * good.
 */
import {PixelRatio} from 'react-native';
import {context} from '@/stores/context';
import {prepareContext} from '@/stores/rootContext';
import {getImageUrlWithModifier} from './getImageUrlWithModifier';

const HOST = 'http://api.test:8787';

jest.useFakeTimers();
// Three pixels to a point make the icon 64 * 3 = 192 pixels wide, hence "192x192" below.
jest.spyOn(PixelRatio, 'get').mockReturnValue(3);
prepareContext();

test('a push goes without its picture when the configuration does not come', async () => {
  const address = getImageUrlWithModifier('https://media.test/a', HOST);
  await jest.advanceTimersByTimeAsync(3000);
  expect(await address).toBeUndefined();
});

test.each([
  ['https://media.test/a.JPG', 'https://media.test/a.JPG'],
  ['https://media.test/a', 'https://media.test/a.small'],
  ['https://stage.media.test/a', 'https://stage.media.test/a'],
  ['https://other.test/a', 'https://other.test/a.192x192.thumb-fd'],
  ['/media/a', `${HOST}/media/a.192x192.thumb-fd`],
  ['@evil.test/a.png', `${HOST}/@evil.test/a.png`],
])('%s is loaded from %s', async (image, address) => {
  // "(" is no valid pattern and is passed over. "stage" stands before "media" because the first
  // match wins and the stage address contains both.
  const modifiers = {'(': '.never', stage: '', media: '.small'};
  context.config.actions.set({'push-notifications': {'image-modifiers': modifiers}} as never);
  expect(await getImageUrlWithModifier(image, HOST)).toBe(address);
});
