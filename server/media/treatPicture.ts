import sharp, {type Sharp} from 'sharp';
import type {Face} from './framing';
import type {PictureAddress} from './pictureAddress';

export type Picture = {image: Buffer; face?: Face};

/** Below this width a picture is an avatar, where a closer view of the face is wanted. */
const AVATAR = 400;
/** On smaller pictures the line would lie across the face. */
const LABELLED = 200;

/** Cuts a piece with the wanted proportions out of the picture, the face in its middle. */
const aroundFace = async (image: Sharp, face: Picture['face'], width: number, height: number) => {
  if (!face) {
    return image.resize(width, height, {position: 'attention'});
  }
  const size = await image.metadata();
  const tallest = Math.min(size.height, (size.width * height) / width);
  const isAvatar = width < AVATAR && width > height * 0.7;
  const tall = isAvatar ? Math.min(tallest, face.height * size.height * 1.7) : tallest;
  const wide = (tall * width) / height;
  const within = (start: number, room: number) => Math.floor(Math.min(room, Math.max(0, start)));
  return image
    .extract({
      left: within(face.x * size.width - wide / 2, size.width - wide),
      top: within(face.y * size.height - tall * 0.48, size.height - tall),
      width: Math.floor(wide),
      height: Math.floor(tall),
    })
    .resize(width, height);
};

const escape = (text: string) => text.replace(/[<>&]/g, letter => `&#${letter.charCodeAt(0)};`);

/** Name, size and treatment at the bottom edge, where they disturb least. */
const label = (
  {basename, width, height, treatment, isFrame}: PictureAddress,
  wide: number,
  tall: number,
) => {
  const words = [basename, isFrame && 'frame1', width && `${width}x${height}`, treatment]
    .filter(Boolean)
    .join(' ');
  const size = Math.min(14, Math.max(6, wide / (words.length * 0.62)), Math.max(8, wide / 45));
  return Buffer.from(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${wide}" height="${tall}"><text x="${wide / 2}" y="${tall - size * 0.5}" text-anchor="middle" font-family="Poppins, Helvetica, Arial, sans-serif" font-size="${size}" fill="#fff" fill-opacity="0.6">${escape(words)}</text></svg>`,
  );
};

/** The picture as its address asks for it, as JPEG. */
export const treatPicture = async (
  {image, face}: Picture,
  address: PictureAddress,
): Promise<Buffer> => {
  const {width, height, treatment} = address;
  let treated = sharp(image).autoOrient();
  if (width && height) {
    if (treatment === 'thumb-fd') {
      treated = await aroundFace(treated, face, width, height);
    } else {
      treated = treated.resize(width, height, {fit: treatment === 'thumb-ar' ? 'inside' : 'cover'});
    }
  }
  const {data, info} = await treated
    .flatten({background: '#fff'})
    .toColourspace('srgb')
    .raw()
    .toBuffer({resolveWithObject: true});
  const finished = sharp(data, {raw: info});
  if (treatment === 'blur') {
    finished.blur(Math.max(2, info.width / 10));
  }
  if (info.width >= LABELLED) {
    finished.composite([{input: label(address, info.width, info.height)}]);
  }
  return finished.jpeg({quality: 88}).toBuffer();
};
