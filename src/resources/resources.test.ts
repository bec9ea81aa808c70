import {animations} from './animations';
import {images} from './images';
import {videos} from './videos';

test('every key has a file, loaded once', () => {
  for (const load of [images, animations, videos].flatMap(table => Object.values(table))) {
    const asset = load();

    expect(asset).toBeTruthy();
    expect(load()).toBe(asset);
  }
});

test('the Ridud Uvuz button can tell its two animations apart by name', () => {
  expect(animations.dailyDropIconAnimation().nm).not.toBe(
    animations.dailyDropIconWithPrizeAnimation().nm,
  );
  expect(animations.dailyDropIconInVLAnimation().nm).not.toBe(
    animations.dailyDropIconWithPrizeInVLAnimation().nm,
  );
});
