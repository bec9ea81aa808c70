// Where media lie on the API host, and the names under which a profile or a chat is reported.

type Text = string | null | undefined;

/** Without one of its parts there is no path. */
const complete = (path: string, ...parts: Text[]) => (parts.every(Boolean) ? path : undefined);

export const userPhotoPath = (userId: Text, basename: Text, isPrivate = false, isPreview = false) =>
  complete(
    `/users/${userId}/photos${isPrivate ? '/private' : ''}${isPreview ? '/preview' : ''}/${basename}`,
    userId,
    basename,
  );

export const userVideoPath = (userId: Text, basename: Text, isPreview = false) =>
  complete(`/users/${userId}/videos${isPreview ? '/preview' : ''}/${basename}`, userId, basename);

export const profileResource = (userId: string) => `/users/${userId}`;

/** Everything of a chat lies under the recipient first. */
const dialogPath = (sender: Text, recipient: Text, folder: string, basename: Text, end = '') =>
  complete(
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
  return dialogPath(sender, recipient, isPreview ? '/preview' : '', basename);
};

export const dialogVideoPath = (sender: Text, recipient: Text, basename: Text, isFrame = false) =>
  dialogPath(sender, recipient, isFrame ? '/frame' : '', basename);

/** The first picture of a chat video. */
export const dialogVideoFrame = (sender: Text, recipient: Text, basename: Text) =>
  dialogPath(sender, recipient, '', basename, '.frame1');

export const dialogResource = (firstId: string, secondId: string) =>
  `/dialogs/messages/${firstId}:${secondId}`;
