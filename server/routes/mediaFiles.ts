/*
 * Answers requests for pictures, films and stickers. A handler names a folder and an owner, find
 * turns the file name into a description of the medium, and where both are possible wantsPicture
 * decides whether it leaves as a JPEG or as film bytes. Uploads come from world.media; a name
 * without an upload still gets an answer, drawn for its owner or read from a clip. A name marked
 * as deleted is the exception and ends in a 404.
 */
import type {FastifyReply, FastifyRequest} from 'fastify';
import {emojiOfSticker} from '../data/stickers';
import {forbidden, notFound} from '../errors';
import {type ClipName, isVideoName, readClip} from '../media/clips';
import {photoCalled} from '../media/motifs';
import {type PictureAddress, readPictureAddress} from '../media/pictureAddress';
import {
  channelPicture,
  drawnPicture,
  filmPicture,
  stickerPicture,
  uploadedPicture,
} from '../media/pictures';
import {chatFolder, profileFolder} from '../media/UploadedMedia';
import type {UploadedFile} from '../media/uploadedFiles';
import type {Area} from '../types';
import {CHANNEL_OPERATOR} from '../world/Channel';
import {PERSONA} from '../world/Persona';
import {sitterOf} from '../world/sitterOf';
import type {World} from '../world/World';

// A browser cannot sign its requests for images, so all of these are open.
const open = {config: {open: true}};

type MediaFile = {
  owner: string;
  isVideo: boolean;
  address: PictureAddress;
  uploaded?: UploadedFile;
};

const find = (
  world: World,
  folder: string,
  owner: string,
  name: string,
  isVideo?: boolean,
): MediaFile => {
  const address = readPictureAddress(name);
  // This comes before the lookup because a name without an upload is no error here: without the
  // check a removed photo would come back as a drawn one.
  if (world.media.isDeleted(folder, address.basename)) {
    throw notFound('media');
  }
  const uploaded = world.media.find(folder, address.basename);
  // What the route knows about the kind wins, then the type of the upload, then the look of the
  // name.
  return {
    owner,
    address,
    uploaded,
    isVideo:
      isVideo ?? (uploaded ? uploaded.type.startsWith('video/') : isVideoName(address.basename)),
  };
};

/** A video is asked for as a picture, too: by its first frame or by a size. */
const wantsPicture = ({isVideo, address}: MediaFile) =>
  !isVideo || address.isFrame || address.width !== undefined;

const clipOf = (owner: string): ClipName => (owner === CHANNEL_OPERATOR ? 'stories' : 'evening');

/** The uploaded picture, or one drawn for its owner. */
const pictureOf = (world: World, {owner, isVideo, address, uploaded}: MediaFile) => {
  // The still comes from the owner's clip, even if the film itself was uploaded.
  if (isVideo) {
    return filmPicture(clipOf(owner), address);
  }
  if (owner === CHANNEL_OPERATOR) {
    return channelPicture([sitterOf(world, '116'), sitterOf(world, '134')], address);
  }
  const photo = photoCalled(address.basename, owner);
  // A function, so that nothing is drawn unless the upload is missing or its conversion fails.
  const drawn = () => drawnPicture(sitterOf(world, photo.memberId), photo, address);
  // Phones may send formats that cannot be read here.
  return uploaded ? uploadedPicture(uploaded, address).catch(drawn) : drawn();
};

const sendPicture = async (reply: FastifyReply, world: World, file: MediaFile) =>
  reply
    .type('image/jpeg')
    .header('Cache-Control', 'private, max-age=3600')
    .send(await pictureOf(world, file));

/** The whole film, or the part that a player asks for. */
const sendVideo = async (
  request: FastifyRequest,
  reply: FastifyReply,
  {owner, uploaded}: MediaFile,
) => {
  // An upload goes out with its own type and bytes, anything else as the clip for its owner.
  const {type, data} = uploaded ?? (await readClip(clipOf(owner)));
  // Phones name their MP4 films after the file's ending.
  reply.type(type.replace(/(mov|quicktime)$/, 'mp4')).header('Accept-Ranges', 'bytes');
  // Without a header, or with one of another form such as "bytes=0-1,4-5", both ends stay empty
  // and the whole film goes out with status 200.
  const [, from = '', to = ''] = request.headers.range?.match(/^bytes=(\d*)-(\d*)$/) ?? [];
  if (from === '' && to === '') {
    return reply.send(data);
  }
  // "-500" means the last 500 bytes.
  const start = from === '' ? Math.max(0, data.length - Number(to)) : Number(from);
  // Both ends are inclusive. Of 10 bytes, "2-99" is cut to 2 to 9, "4-" runs to 9, and "-3" starts
  // at 7.
  const end = from === '' || to === '' ? data.length - 1 : Math.min(data.length - 1, Number(to));
  // A start at or past the length lands here: "10-" of 10 bytes gives 10 > 9. The same happens to
  // "-0" and to a range of an empty film.
  if (start > end) {
    return reply.code(416).header('Content-Range', `bytes */${data.length}`).send();
  }
  // subarray leaves out its end, hence the added 1: bytes 2 to 9 are 8 bytes.
  return reply
    .code(206)
    .header('Content-Range', `bytes ${start}-${end}/${data.length}`)
    .send(data.subarray(start, end + 1));
};

/** Photos, videos and stickers. */
export const mediaFilesRoutes: Area = (app, world) => {
  type ProfileFile = {Params: {id: string; file: string}};
  for (const variant of ['', '/private', '/preview', '/private/preview']) {
    app.get<ProfileFile>(
      `/users/:id/photos${variant}/:file`,
      open,
      async ({params: {id, file}}, reply) =>
        sendPicture(reply, world, find(world, profileFolder(id), id, file, false)),
    );
  }

  for (const variant of ['', '/preview']) {
    app.get<ProfileFile>(`/users/:id/videos${variant}/:file`, open, async (request, reply) => {
      const {id, file} = request.params;
      const video = find(world, profileFolder(id), id, file, true);
      return wantsPicture(video)
        ? sendPicture(reply, world, video)
        : sendVideo(request, reply, video);
    });
  }

  type ChatFile = {Params: {recipient: string; sender: string; file: string}};
  for (const variant of ['', '/preview', '/frame']) {
    app.get<ChatFile>(
      `/dialogs/usermedia/:recipient/:sender${variant}/:file`,
      open,
      async (request, reply) => {
        const {recipient, sender, file} = request.params;
        // An unsigned request has no member to compare, so this applies to signed ones alone.
        if (request.me && request.me.id !== recipient && request.me.id !== sender) {
          throw forbidden('media');
        }
        const folder = chatFolder(recipient, sender);
        const medium = find(world, folder, sender, file);
        if (wantsPicture(medium)) {
          return sendPicture(reply, world, medium);
        }
        // A film that a member has just made is still being prepared; players ask again.
        const {basename} = medium.address;
        // Stills have returned above and do not count. A 0 stands for the first request and gets
        // 204, a 1 for the second and gets 418, and later ones get the film; names that do not
        // begin with "video" get it at once.
        const asked = basename.startsWith('video')
          ? world.media.countRequest(folder, basename)
          : undefined;
        if (asked === 0) {
          return reply.code(204).header('Retry-After', '2').send();
        }
        return asked === 1 ? reply.code(418).send() : sendVideo(request, reply, medium);
      },
    );
  }

  // Base names that begin with "/" are paths of their own; the persona's photos have such names.
  for (const url of ['/file/*', '/preview/*']) {
    // The wildcard takes the rest of the path as one name, slashes included, which :file would not
    // match.
    app.get<{Params: {'*': string}}>(url, open, async ({params}, reply) =>
      sendPicture(reply, world, find(world, profileFolder(PERSONA), PERSONA, params['*'], false)),
    );
  }

  app.get<{Params: {id: string}}>('/stickers/:id.png', open, async ({params}, reply) => {
    const emoji = emojiOfSticker(params.id);
    if (!emoji) {
      throw notFound('sticker');
    }
    const sticker = await stickerPicture(emoji);
    return reply.type('image/png').header('Cache-Control', 'public, max-age=86400').send(sticker);
  });
};
