/*
 * Keeps the photo and video lists of members and stores what they upload. The bytes go to
 * world.media, filed under a folder for a profile or a chat, while me.files holds the entries with
 * name, type and tags. Both have to change together: an upload to a list adds to each, and a new
 * list deletes from media what it leaves out. The selfie and chat files are stored without an
 * entry in me.files.
 */
import {Type} from 'typebox';
import {WsEventType} from '@/api/realtime/wsEventType';
import {notFound} from '../errors';
import {chatFolder, profileFolder} from '../media/UploadedMedia';
import {uploadedFiles} from '../media/uploadedFiles';
import type {Area} from '../types';
import type {WorldMember} from '../world/members';
import {publicFiles} from '../world/records';

const KINDS = {photos: 'image', videos: 'video'} as const;

const fileOf = (member: WorldMember, basename: string) => {
  const file = member.files.find(candidate => candidate.basename === basename);
  if (!file) {
    throw notFound('photo');
  }
  return file;
};

/** Photos and videos of the signed-in member, and what members send each other in chats. */
export const photosRoutes: Area = (app, world) => {
  for (const [list, kind] of Object.entries(KINDS)) {
    app.get(`/users/:me/${list}/origin`, async ({me}) => ({files: me.files}));

    app.get<{Params: {other: string}}>(`/users/:other/${list}`, async ({params}) => ({
      files: publicFiles(world.member(params.other)),
    }));

    app.post<{Querystring: {tags?: string}}>(`/users/:me/${list}`, async request => {
      const {me, query} = request;
      // Each file gets its own entry with the same tags: "aspectRatio:0.8,thumbnail" becomes two,
      // and empty parts are dropped.
      const added = (await uploadedFiles(request, kind)).map(file => ({
        basename: world.media.add(profileFolder(me.id), file),
        mediatype: file.type,
        tags: query.tags?.split(',').filter(Boolean) ?? [],
        created: new Date().toISOString(),
      }));
      me.files = [...added, ...me.files];
      return {basenames: added.map(file => file.basename)};
    });

    app.put(`/users/:me/${list}`, {schema: {body: Type.Array(Type.String())}}, async request => {
      const {me, body} = request;
      // Taken before me.files is replaced, so that the event below marks the change from some
      // public photo to none and is not repeated for each empty list.
      const hadPublicPhoto = hasPublicPhoto(me);
      // A list of photos must not remove videos, so files of the other kind are kept out here and
      // appended at the end.
      const listed = me.files.filter(file => file.mediatype.startsWith(kind));
      // A name may be of a photo that was removed by staff meanwhile.
      const kept = [...new Set(body)].flatMap(name =>
        listed.filter(file => file.basename === name),
      );
      for (const file of listed.filter(candidate => !kept.includes(candidate))) {
        world.media.delete(profileFolder(me.id), file.basename);
      }
      // The body decides the order, and its repeated names count once: 9-3, 9-3, 9-1 gives 9-3,
      // 9-1.
      me.files = [...kept, ...me.files.filter(file => !listed.includes(file))];
      if (hadPublicPhoto && !hasPublicPhoto(me)) {
        world.send(me.id, WsEventType.ModerationLastPhotoRemoved);
      }
      return {};
    });
  }

  type TagOfPhoto = {Params: {basename: string; tag: string}};
  app.put<TagOfPhoto>(
    '/users/:me/photos/:basename/tags/:tag',
    async ({me, params: {basename, tag}}) => {
      const file = fileOf(me, basename);
      // A known tag is taken out first, so it moves to the end and does not stand there twice.
      file.tags = [...file.tags.filter(known => known !== tag), tag];
      return {};
    },
  );

  app.delete<TagOfPhoto>(
    '/users/:me/photos/:basename/tags/:tag',
    async ({me, params: {basename, tag}}) => {
      const file = fileOf(me, basename);
      file.tags = file.tags.filter(known => known !== tag);
      return {};
    },
  );

  app.put('/users/:me/verification/photo', async request => {
    const [selfie] = await uploadedFiles(request, 'image');
    // Reached after the upload was read, so a request that uploadedFiles refuses starts no
    // verification.
    world.reviews.verify(request.me);
    return [world.media.add(profileFolder(request.me.id), selfie)];
  });

  // Here the own id comes last.
  app.post<{Params: {recipient: string}}>('/dialogs/usermedia/:recipient/:me', async request => {
    const [file] = await uploadedFiles(request, 'image', 'video');
    return {basename: world.media.add(chatFolder(request.params.recipient, request.me.id), file)};
  });

  const Photo = Type.Object({basePath: Type.String(), baseName: Type.String()});
  app.get('/media/:me/recognitions', {schema: {querystring: Photo}}, async ({query}) => {
    // "/dialogs/usermedia/12/9" gives recipient 12 and sender 9, the order in which chatFolder
    // takes them; a path of another form leaves both empty.
    const [, recipient = '', sender = ''] =
      query.basePath.match(/^\/dialogs\/usermedia\/(\d+)\/(\d+)$/) ?? [];
    if (!world.media.find(chatFolder(recipient, sender), query.baseName)) {
      throw notFound('photo');
    }
    return {adult: false, hasFace: true};
  });
};

/**
 * Defined below its use, which works because the handlers run after the module has loaded.
 */
const hasPublicPhoto = (member: WorldMember) =>
  publicFiles(member).some(file => file.mediatype.startsWith('image'));
