/*
 * Drives uploads, photo lists, tags, chat files and partial playback through real HTTP requests.
 * Each test starts from a reset world with a fresh session of anna, who is member 9. Uploads go
 * through send as multipart forms, and media are read back through fetchMedia, unsigned unless
 * headers are passed.
 */
import sharp from 'sharp';
import {WsEventType} from '@/api/realtime/wsEventType';
import {type StandIn, startServer} from '../startServer';
import {signIn} from '../testClient';

let standIn: StandIn;
let anna: Awaited<ReturnType<typeof signIn>>;
let photo: Buffer;

beforeAll(async () => {
  standIn = await startServer();
  photo = await sharp({create: {width: 80, height: 100, channels: 3, background: '#a33'}})
    .jpeg()
    .toBuffer();
});
beforeEach(async () => {
  standIn.reset();
  anna = await signIn(standIn, 'anna');
});
afterAll(() => standIn.close());

/** For requests that are no JSON. */
const signedBy = (id: string) => ({
  authorization: `Token token="${standIn.world.sessions.open(id)}"`,
});

/**
 * The name says nothing about the kind, so the server has the type to go by.
 */
const file = (type: string, data: Uint8Array = photo) =>
  new File([new Uint8Array(data)], 'a.bin', {type});

const send = async (method: string, path: string, ...files: File[]) => {
  const body = new FormData();
  for (const part of files) {
    body.append(part.name, part);
  }
  // No content type is set here: fetch derives it from the form, with the boundary that the server
  // needs to split it.
  const response = await fetch(standIn.url + path, {method, headers: signedBy('9'), body});
  return {status: response.status, body: await response.json()};
};

const fetchMedia = (path: string, headers = {}) => fetch(standIn.url + path, {headers});

test('a photo is uploaded, tagged, shown to others, and gone once it is left out', async () => {
  const {body} = await send(
    'POST',
    '/users/9/photos?tags=aspectRatio%3A0.8%2Cthumbnail',
    file('image/jpg'),
  );
  const [basename] = body.basenames;
  // Unencoded, the slash would end the path segment, and ? or # the path. The comma is no
  // separator here, unlike in the query of the upload.
  await anna.call(
    'PUT',
    `/users/:me/photos/${basename}/tags/${encodeURIComponent('blurhash:L%/?#,')}`,
  );
  await anna.call('DELETE', `/users/:me/photos/${basename}/tags/thumbnail`);
  expect((await anna.get('/users/:me/photos/origin')).files[0]).toMatchObject({
    basename,
    tags: ['aspectRatio:0.8', 'blurhash:L%/?#,'],
  });

  await anna.call('PUT', `/users/:me/photos/${basename}/tags/hidden`);
  const ben = await signIn(standIn, 'ben');
  const seen = (await ben.get('/users/9/photos')).files.map(
    (entry: {basename: string}) => entry.basename,
  );
  expect(seen).toEqual(['9-1', '9-2', '9-3']);

  const picture = await fetchMedia(`/users/9/photos/private/${basename}.40x50`);
  expect(picture.headers.get('content-type')).toBe('image/jpeg');
  // The list sets both the order and what is kept: 9-2 and the upload are left out and go, and the
  // unknown name is ignored.
  await anna.call('PUT', '/users/:me/photos', ['9-3', 'unknown', '9-1']);
  expect(anna.member.files.map(entry => entry.basename)).toEqual(['9-3', '9-1']);
  // The 404 proves the deletion, as a name without an upload would have been drawn.
  expect((await fetchMedia(`/users/9/photos/private/${basename}.40x50`)).status).toBe(404);
});

test('the loss of the last public photo is announced; videos stay', async () => {
  await send('POST', '/users/9/videos', file('video/mp4'));
  // One photo remains, so there is no event yet; the next call empties the list.
  await anna.call('PUT', '/users/:me/photos', ['9-1']);
  expect(await anna.heard(WsEventType.ModerationLastPhotoRemoved)).toHaveLength(0);
  await anna.call('PUT', '/users/:me/photos', []);
  expect(await anna.heard(WsEventType.ModerationLastPhotoRemoved)).toHaveLength(1);
  // An empty list of photos leaves the film alone, since each list handles its own kind.
  expect(anna.member.files).toMatchObject([{mediatype: 'video/mp4'}]);
});

test('a selfie starts the verification and is no profile photo', async () => {
  const {body} = await send('PUT', '/users/9/verification/photo', file('image/jpeg'));
  expect(body).toEqual([expect.any(String)]);
  expect(await anna.heard(WsEventType.UserVerificationTagReplaced)).toEqual([
    {tags: ['in-progress']},
  ]);
  // These are the three photos from the start; the selfie is stored without being listed.
  expect(anna.member.files).toHaveLength(3);
});

test('uploads without a photo are refused', async () => {
  // A file of the wrong type, a file of the right type without bytes, and a JSON body instead of a
  // form.
  expect((await send('POST', '/users/9/photos', file('text/plain'))).status).toBe(400);
  expect((await send('POST', '/users/9/photos', file('image/jpeg', new Uint8Array()))).status).toBe(
    400,
  );
  expect((await anna.call('POST', '/users/:me/photos', {})).status).toBe(400);
});

test('a chat file is for its two members', async () => {
  const {body} = await send('POST', '/dialogs/usermedia/12/9', file('image/jpeg'));
  const path = `/dialogs/usermedia/12/9/${body.basename}`;
  expect((await fetchMedia(path, signedBy('12'))).status).toBe(200);
  expect((await fetchMedia(path, signedBy('15'))).status).toBe(403);
  expect(
    await anna.get(
      `/media/:me/recognitions?basePath=/dialogs/usermedia/12/9&baseName=${body.basename}`,
    ),
  ).toEqual({adult: false, hasFace: true});
  // The last id has to be the sender's own, and 12 is not the member who signs.
  expect((await send('POST', '/dialogs/usermedia/9/12', file('image/jpeg'))).status).toBe(403);
});

test('a video is played in parts', async () => {
  // The line ends and the mark of the form itself must not cut it short.
  const film = Buffer.from('0123\r\n\r\n--------\r\n--abc\r\n');
  const {body} = await send('POST', '/dialogs/usermedia/12/9', file('video/mov', film));
  const part = async (range?: string) => {
    const answer = await fetchMedia(
      `/dialogs/usermedia/12/9/${body.basename}`,
      range ? {range} : {},
    );
    return [answer.status, await answer.text(), answer.headers.get('content-range')];
  };
  // The film has 25 bytes, so the last five are 20 to 24, and a range from 25 begins past the end.
  const {length} = film;
  expect(await part()).toEqual([200, film.toString(), null]);
  expect(await part('bytes=0-')).toEqual([206, film.toString(), `bytes 0-${length - 1}/${length}`]);
  expect(await part('bytes=1-2')).toEqual([206, '12', `bytes 1-2/${length}`]);
  expect(await part('bytes=-5')).toEqual([
    206,
    'abc\r\n',
    `bytes ${length - 5}-${length - 1}/${length}`,
  ]);
  expect(await part(`bytes=${length}-`)).toEqual([416, '', `bytes */${length}`]);
});

test('the video of a member who plays along is not ready at first', async () => {
  const ask = () => fetchMedia('/dialogs/usermedia/9/108/video-1.mp4', {range: 'bytes=0-'});
  // Awaited one after the other, because the answer depends on how many requests came before.
  const [first, second, third] = [await ask(), await ask(), await ask()];
  expect([first.status, second.status, third.status]).toEqual([204, 418, 206]);
  expect(first.headers.get('retry-after')).toBe('2');
});
