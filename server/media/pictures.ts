import type {GifSize} from '../data/gifs';
import {Cache} from './Cache';
import {type ClipName, readClipFrame} from './clips';
import type {Sitter} from './drawFigure';
import {framingOf} from './framing';
import {keepOnDisk, whenFree} from './keepOnDisk';
import type {DrawnPhoto} from './motifs';
import type {PictureAddress} from './pictureAddress';
import type {Picture} from './treatPicture';
import type {UploadedFile} from './uploadedFiles';

// Loaded when something is not on the disk yet: they take longer than all the rest of the server.
const loadPhotos = (): typeof import('./drawPhoto') => require('./drawPhoto');
const loadEmoji = (): typeof import('./drawEmoji') => require('./drawEmoji');
const loadTreatment = (): typeof import('./treatPicture') => require('./treatPicture');

const keyOf = (...parts: unknown[]) => JSON.stringify(parts);

const draw = (key: string, work: () => Promise<Buffer>) => keepOnDisk(key, () => whenFree(work));

const treat = (picture: Picture, address: PictureAddress) =>
  whenFree(() => loadTreatment().treatPicture(picture, address));

/** The photo as it was taken, of which all sizes are made. */
export const drawnOriginal = (sitter: Sitter, photo: DrawnPhoto, basename: string) =>
  draw(keyOf('original', sitter, basename), () => loadPhotos().drawPhoto(sitter, photo));

/** A browser has six connections: a list that waits for its avatars holds up its other requests. */
const isSmall = ({width, height}: PictureAddress) =>
  !!width && !!height && Math.max(width, height) <= 330;

export const drawnPicture = (sitter: Sitter, photo: DrawnPhoto, address: PictureAddress) =>
  keepOnDisk(keyOf('photo', sitter, address), async () => {
    const image = isSmall(address)
      ? await whenFree(() => loadPhotos().sketchPhoto(sitter, photo))
      : await drawnOriginal(sitter, photo, address.basename);
    return treat({image, face: framingOf(photo).face}, address);
  });

/** What the official channel shows: two members who have found each other. */
export const channelPicture = (couple: [Sitter, Sitter], address: PictureAddress) =>
  keepOnDisk(keyOf('channel', couple, address), async () =>
    treat(
      {image: await draw(keyOf('couple', couple), () => loadPhotos().drawCouple(...couple))},
      address,
    ),
  );

/** The first frame of a film that was not uploaded. */
export const filmPicture = (clip: ClipName, address: PictureAddress) =>
  keepOnDisk(keyOf('film', clip, address), async () =>
    treat({image: await readClipFrame(clip)}, address),
  );

const uploads = new Cache<Buffer>(300);

/** An uploaded photo; rejected when the file is no picture that can be read. */
export const uploadedPicture = ({data}: UploadedFile, address: PictureAddress) =>
  uploads.get(keyOf(address), () => treat({image: data}, address));

export const stickerPicture = (emoji: string) =>
  draw(keyOf('sticker', emoji), () => loadEmoji().drawSticker(emoji));

export const gifPicture = (id: string, size: GifSize) =>
  draw(keyOf('gif', id, size), () => loadEmoji().drawGif(id, size));
