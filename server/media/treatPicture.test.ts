/*
 * Runs a drawn picture through treatPicture with addresses as a client would write them, then
 * measures the size and brightness of what comes out.
 */
import sharp from 'sharp';
import {readPictureAddress} from './pictureAddress';
import {treatPicture} from './treatPicture';

/** Grey, with a white square where the face is: high up on the right. */
const FACE = {x: 0.8, y: 0.3, height: 0.2};
/**
 * The square's centre, 480 240, is 0.8 of the width and 0.3 of the height, as FACE says; the two
 * must change together. It fills 3 percent of the picture.
 */
const drawing = () =>
  sharp(
    Buffer.from(
      '<svg xmlns="http://www.w3.org/2000/svg" width="600" height="800"><rect width="600" height="800" fill="#555"/><rect x="420" y="180" width="120" height="120" fill="#fff"/></svg>',
    ),
  )
    .png()
    .toBuffer();

const treat = async (file: string) => {
  const treated = await treatPicture(
    {image: await drawing(), face: FACE},
    readPictureAddress(file),
  );
  // One grey byte per pixel is assumed below: for 100x100 the middle is byte 5050, row 50 and
  // column 50.
  const {data, info} = await sharp(treated).greyscale().raw().toBuffer({resolveWithObject: true});
  const whites = data.filter(value => value > 200).length / data.length;
  return {
    size: `${info.width}x${info.height}`,
    whites,
    middle: data[data.length / 2 + info.width / 2],
  };
};

test.each([
  ['me', '600x800', 'the photo as it is'],
  ['my.photo.jpg.300x600', '300x600', 'its middle'],
  ['me.300x300.thumb-ar', '225x300', 'whole, with its own proportions'],
  ['me.400x400.blur', '400x400', 'blurred'],
  ['me.0x0', '600x800', 'no size'],
])('%s has %s pixels: %s', async (file, size) => {
  expect((await treat(file)).size).toBe(size);
});

test('a face is kept in the picture, and avatars show it from near', async () => {
  const [tall, avatar, blurred] = await Promise.all([
    treat('me.360x800.thumb-fd'),
    treat('me.100x100.thumb-fd'),
    treat('me.600x800.blur'),
  ]);
  // The whole square in a 360x800 cut makes 14400 of 288000 pixels, or 0.05, so a result above
  // 0.045 means that hardly any of it was lost.
  expect(tall.size).toBe('360x800');
  expect(tall.whites).toBeGreaterThan(0.045);
  expect(avatar.middle).toBeGreaterThan(200);
  expect(avatar.whites).toBeGreaterThan(0.15);
  expect(blurred.whites).toBe(0);
});
