/*
 * Loads each entry of the image, animation and video tables, and checks how a browser picks a
 * picture file by screen density. The table tests walk over the entries themselves, so a new key
 * is covered without a change here.
 */
import {animations} from './animations';
import {densePicture} from './densePicture.web';
import {images} from './images';
import {videos} from './videos';

test('every key has a file, loaded once', () => {
  for (const load of [images, animations, videos].flatMap(table => Object.values(table))) {
    const asset = load();

    expect(asset).toBeTruthy();
    // Identity counts, not equal content: a loader that returns a promise must return that same
    // promise again.
    expect(load()).toBe(asset);
  }
});

test('an animation brings everything that its layers refer to', async () => {
  for (const load of Object.values(animations)) {
    const {assets, layers} = await load();
    const brought = assets.map(({id}) => id);
    // Layers nested in assets count too; one without a refId adds nothing, since the empty list
    // flattens away.
    const wanted = [...layers, ...assets.flatMap(asset => asset.layers)].flatMap(
      ({refId}) => refId ?? [],
    );

    expect(brought).toEqual(expect.arrayContaining(wanted));
  }
});

test('a dense browser screen gets the dense file', () => {
  const picture = {uri: '/assets/logo.5f2a.webp', width: 157, height: 154};
  const addressAt = (density: number) => {
    // densePicture has to read the ratio at each call for the second address to differ.
    Object.assign(globalThis, {devicePixelRatio: density});
    return densePicture(picture).uri;
  };

  expect([1, 2].map(addressAt)).toEqual(['/assets/logo.5f2a.webp', '/assets/logo.5f2a@3x.webp']);
});

test('the Ridud Uvuz button can tell its two animations apart by name', async () => {
  expect((await animations.dailyDropIconAnimation()).nm).not.toBe(
    (await animations.dailyDropIconWithPrizeAnimation()).nm,
  );
  expect((await animations.dailyDropIconInVLAnimation()).nm).not.toBe(
    (await animations.dailyDropIconWithPrizeInVLAnimation()).nm,
  );
});
