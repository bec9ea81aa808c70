// Where media lie on the API host, and the names under which a profile or a chat is reported.
import {MediaTag} from '@/api/enumerations';
import {path} from '@/api/path';

type Text = string | null | undefined;

/** Without one of its parts there is no path. */
const complete = (builder: string, address: string, ...parts: Text[]) => {
  if (parts.every(Boolean)) {
    return address;
  }
  // oxlint-disable-next-line no-console -- a caller's mistake, silent in releases.
  console.warn(`${builder} got only`, parts);
  return undefined;
};

export const userPhotoPath = (userId: Text, basename: Text, isPrivate = false, isPreview = false) =>
  complete(
    'userPhotoPath',
    `/users/${userId}/photos${isPrivate ? '/private' : ''}${isPreview ? '/preview' : ''}/${basename}`,
    userId,
    basename,
  );

export const userVideoPath = (userId: Text, basename: Text, isPreview = false) =>
  complete(
    'userVideoPath',
    `/users/${userId}/videos${isPreview ? '/preview' : ''}/${basename}`,
    userId,
    basename,
  );

type Media = {basename: string; mediatype: string; tags?: readonly string[]};

/** A hidden photo lies apart from the others, a hidden video does not. */
export const profileMediaResource = ({basename, mediatype, tags}: Media, userId: string) =>
  mediatype.startsWith('image')
    ? userPhotoPath(userId, basename, tags?.includes(MediaTag.Hidden))
    : userVideoPath(userId, basename);

export const profileResource = (userId: string) => `/users/${userId}`;

/** Addresses read "%2e" as a dot and a backslash as a slash, and drop control characters. */
const climbs = (text: string) =>
  text
    .replace(/[^!-\uffff]/g, '')
    .replace(/%2e/gi, '.')
    .split(/[/\\?#]|%2f|%5c/i)
    .includes('..');

/** A whole path from a message may follow the server's address: it names no host and stays put. */
export const isPlainPath = (text: string) => /^\/[^/\\\s]/.test(text) && !climbs(text);

/**
 * Everything of a chat lies under the recipient first. The base name is the other member's word: it
 * travels as one escaped segment, or not at all.
 */
const dialogPath = (builder: string, parts: [Text, Text, Text], folder = '', end = '') => {
  const [sender, recipient, basename] = parts;
  const file = path`/${basename ?? ''}`;
  if (basename && (typeof file !== 'string' || climbs(basename))) {
    return undefined;
  }
  const address = `/dialogs/usermedia/${recipient}/${sender}${folder}${file}${end}`;
  return complete(builder, address, ...parts);
};

/** The base name of a generated photo is a whole path already. */
export const dialogPhotoPath = (
  sender: Text,
  recipient: Text,
  basename: Text,
  isPreview = false,
) => {
  if (basename?.startsWith('/')) {
    // Behind a "?" the size suffix would no longer keep the reader's token to pictures.
    if (!isPlainPath(basename) || /[?#]/.test(basename)) {
      return undefined;
    }
    return isPreview ? basename.replace('/file/', '/preview/') : basename;
  }
  return dialogPath('dialogPhotoPath', [sender, recipient, basename], isPreview ? '/preview' : '');
};

export const dialogVideoPath = (sender: Text, recipient: Text, basename: Text, isFrame = false) =>
  dialogPath('dialogVideoPath', [sender, recipient, basename], isFrame ? '/frame' : '');

/** The first picture of a chat video. */
export const dialogVideoFrame = (sender: Text, recipient: Text, basename: Text) =>
  dialogPath('dialogVideoFrame', [sender, recipient, basename], '', '.frame1');

export const dialogResource = (firstId: string, secondId: string) =>
  `/dialogs/messages/${firstId}:${secondId}`;

/** A report names a file by its path. Of a file that the server knows by none, it names the chat. */
export const reportedFile = (file: Text, ownId: string, userId: string) =>
  file && /^\/(dialogs\/usermedia\/\d+\/\d+|users\/\d+\/photos)\/[^/]+$/.test(file)
    ? file
    : dialogResource(ownId, userId);

export const stickerPath = (basename: Text) =>
  complete('stickerPath', `/dialogs/stickers/${basename}`, basename);

export const smilePath = (basename: Text) =>
  complete('smilePath', `/dialogs/smiles/${basename}`, basename);
