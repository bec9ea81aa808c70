import {Cache} from './Cache';
import {type ClipName, readClipFrame} from './clips';
import type {Sitter} from './drawFigure';
import type {Picture} from './drawPortrait';
import type {PictureAddress} from './pictureAddress';
import {portraitIndex} from './portraits';
import {treatPicture} from './treatPicture';
import type {UploadedFile} from './uploadedFiles';

// The same pictures are drawn after a reset, so they outlive the world.
const drawn = new Cache<Picture>(300);
const treated = new Cache<Buffer>(600);

/** Loaded when something has to be drawn; uploaded photos do without. */
const loadArt = (): typeof import('./drawPortrait') => require('./drawPortrait');

const keyOf = ({basename, isFrame, width, height, treatment}: PictureAddress) =>
  [basename, isFrame, width, height, treatment].join(' ');

/** A picture of the member under any name: the same name always shows the same. */
export const drawnPicture = ({id, gender, age}: Sitter, address: PictureAddress) => {
  const index = portraitIndex(address.basename);
  const sitter = [id, gender, age].join(' ');
  return treated.get(`${sitter} ${keyOf(address)}`, async () =>
    treatPicture(
      await drawn.get(`${sitter} ${index}`, async () =>
        loadArt().drawPortrait({id, gender, age}, index),
      ),
      address,
    ),
  );
};

/** What the official channel shows: two members who have found each other. */
export const channelPicture = (couple: [Sitter, Sitter], address: PictureAddress) =>
  treated.get(`channel ${keyOf(address)}`, async () =>
    treatPicture(await drawn.get('channel', async () => loadArt().drawCouple(...couple)), address),
  );

/** The first frame of a film that was not uploaded. */
export const filmPicture = (clip: ClipName, address: PictureAddress) =>
  treated.get(`${clip} ${keyOf(address)}`, async () =>
    treatPicture({image: await readClipFrame(clip)}, address),
  );

/** An uploaded photo; rejected when the file is no picture that can be read. */
export const uploadedPicture = ({data}: UploadedFile, address: PictureAddress) =>
  treated.get(`upload ${keyOf(address)}`, () => treatPicture({image: data}, address));
