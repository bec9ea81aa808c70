// Where media lie on the API host, and the names under which a profile or a chat is reported.
import {MediaTag} from '@/api/enumerations';

type Text = string | null | undefined;

/** Without one of its parts there is no path. */
const complete = (builder: string, path: string, ...parts: Text[]) => {
  if (parts.every(Boolean)) {
    return path;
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

/** Everything of a chat lies under the recipient first. */
const dialogPath = (
  builder: string,
  [sender, recipient, basename]: [Text, Text, Text],
  folder = '',
  end = '',
) =>
  complete(
    builder,
    `/dialogs/usermedia/${recipient}/${sender}${folder}/${basename}${end}`,
    sender,
    recipient,
    basename,
  );

/** The base name of a generated photo is a whole path already. */
export const dialogPhotoPath = (
  sender: Text,
  recipient: Text,
  basename: Text,
  isPreview = false,
) => {
  if (basename?.startsWith('/')) {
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

export const stickerPath = (basename: Text) =>
  complete('stickerPath', `/dialogs/stickers/${basename}`, basename);

export const smilePath = (basename: Text) =>
  complete('smilePath', `/dialogs/smiles/${basename}`, basename);
