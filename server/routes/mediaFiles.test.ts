/*
 * Fetches media over HTTP from a running server and checks their declared types and the real
 * proportions of the pictures. One server is shared by both tests and is not reset between them.
 */
import sharp from 'sharp';
import {type StandIn, startServer} from '../startServer';
import {signIn} from '../testClient';

let standIn: StandIn;
beforeAll(async () => {
  standIn = await startServer();
});
afterAll(() => standIn.close());

test('the pictures and films of an account’s first chats are there at the first request', async () => {
  const anna = await signIn(standIn, 'anna');
  const answers: string[] = [];
  for (const {sender, recipient, meta} of await anna.get('/dialogs/messages/9:278')) {
    const [, kind = '', name] = meta.reference?.match(/^(\w+):\/\/\/(.+)$/) ?? [];
    const chatFile = `${standIn.url}/dialogs/usermedia/${recipient}/${sender}/${name}`;
    const address = {
      photo: `${chatFile}.267x326`,
      video: chatFile,
      sticker: `${standIn.url}/stickers/${name}.png`,
      giphy: name,
    }[kind as 'photo'];
    if (address) {
      const response = await fetch(address);
      await response.arrayBuffer();
      answers.push(`${response.status} ${response.headers.get('content-type')}`);
    }
  }
  // The set folds repeated answers, so a single failing file would show up as an additional entry.
  expect([...new Set(answers)].sort()).toEqual([
    '200 image/gif',
    '200 image/jpeg',
    '200 image/png',
    '200 video/mp4',
  ]);
}, 60_000);

test('each photo of a profile has the proportions that its tag announces', async () => {
  for (const {basename, tags} of standIn.world.member('263').files) {
    const response = await fetch(`${standIn.url}/users/263/photos/${basename}`);
    const {width, height} = await sharp(Buffer.from(await response.arrayBuffer())).metadata();
    // Number drops the zeros that toFixed leaves: 800 by 1000 is "0.800" and becomes 0.8.
    expect(tags).toContain(`aspectRatio:${Number((width / height).toFixed(3))}`);
  }
}, 60_000);
