/*
 * Checks blocking and reporting against a test server: what leaves the lists on the device, what
 * the server is told and which failures reach the caller. Each test signs in a member and takes
 * the UserBlocking for that id. Rules make the server fail, delay or break off a set number of
 * answers; its world and log show what it did, and the stores in context show what the member
 * sees.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import {dialogPhotoPath, dialogVideoPath, reportedFile} from '@/core/utilities/mediaPaths';
import {context} from '@/stores/context';
import {completed, signIn} from '../../../test/member';
import {startStandIn, until} from '../../../test/standIn';
import {UserBlocking} from './UserBlocking';

const standIn = startStandIn();
/**
 * The stars leave two segments open, so that a rule meets the request whatever the ids are.
 */
const TAGS = '/users/targeted/*/*/tags';
const REPORT = {method: 'POST', path: '/redevu/user-report'};

const enter = () => {
  const me = standIn.server.control.member();
  signIn(standIn.server, me);
  return {id: me.id, blocking: UserBlocking.shared(me.id)};
};

test('the member leaves the lists before the server is asked, also when it refuses', async () => {
  const {id, blocking} = enter();
  const {likes, profileVisitors, contacts} = context;
  // One act for each of the three lists, so that 261 has a row in all of them.
  for (const does of ['like', 'visit', 'write'] as const) {
    standIn.server.control.act({member: '261', does, to: id, text: 'Hello'});
  }
  await completed(done => likes.actions.fetchLikes({omit: 0}, done));
  await completed(done => profileVisitors.actions.fetchProfileVisitors({omit: 0}, done));
  await completed(done => contacts.actions.fetchContacts(done));
  const held = () =>
    [
      likes.selectors.likes,
      profileVisitors.selectors.profileVisitors,
      contacts.selectors.contacts,
    ].map(rows => Boolean(rows.get('261')));
  await until(() => held().every(Boolean));

  standIn.server.rule({method: 'POST', path: TAGS, status: 500, times: 1});
  // Not awaited, because the rows have to be gone as soon as the call returns; the refusal comes
  // later through the promise.
  const block = blocking.blockUser('261');
  expect(held()).toEqual([false, false, false]);
  await expect(block).rejects.toMatchObject({status: 500});
});

test('a block whose answer is lost is no failure', async () => {
  const {id, blocking} = enter();
  // The answer breaks off once; the call must resolve all the same and the server must hold the
  // block.
  standIn.server.rule({method: 'POST', path: TAGS, breakAfter: 0, times: 1});
  await blocking.blockUser('261');
  expect(standIn.server.world.relations.isBlocked(id, '261')).toBe(true);
});

test('a list that was loaded while the server was told does not keep the member', async () => {
  const {id, blocking} = enter();
  const {contacts} = context;
  const isListed = () => Boolean(contacts.selectors.contacts.get('262'));
  standIn.server.control.act({member: '262', does: 'write', to: id, text: 'Hello'});
  // Holds the block open for 200 ms, so that the contacts are fetched in the meantime.
  standIn.server.rule({method: 'POST', path: TAGS, delayMs: 200, times: 1});
  const block = blocking.blockUser('262');
  await completed(done => contacts.actions.fetchContacts(done), 2);
  // The fetched list has brought 262 back, so the member must be removed again when the block is
  // done.
  expect(isListed()).toBe(true);
  await block;
  expect(isListed()).toBe(false);
});

test('ids join the stored ones, also those that come while these are read', async () => {
  const {id, blocking} = enter();
  const key = `${id}.user-blocking.blockedUsers`;
  // The ids are stored as one JSON string with commas between them; the empty piece in the middle
  // is gone in the result.
  await AsyncStorage.setItem(key, '"5,,6"');
  // The server answers the second with 409.
  await Promise.all(['261', '261', '262'].map(other => blocking.blockUser(other)));
  // Order and repeats are kept: 261 was blocked twice and stands there twice.
  expect(await AsyncStorage.getItem(key)).toBe('"5,6,261,261,262"');
});

// A profile, a message and several media files, the latter in the form that reportedFile gives
// them.
test.each([
  '/users/261',
  '/dialogs/messages/9:261',
  ...[
    dialogPhotoPath('261', '9', 'photo-1.jpg'),
    dialogVideoPath('261', '9', 'video-1.mp4'),
    dialogPhotoPath('261', '9', 'https://gifs.test/1/giphy.gif'),
    // A generated photo, and one whose name leads nowhere.
    dialogPhotoPath('261', '9', '/file/generated.jpg'),
    dialogPhotoPath('261', '9', '../photo-1.jpg'),
  ].map(file => reportedFile(file, '9', '261')),
])('%s can be reported, and a block follows', async content => {
  const {id, blocking} = enter();
  await blocking.reportAndBlockUser('261', content);
  expect(standIn.server.world.relations.isBlocked(id, '261')).toBe(true);
});

test('who reports somebody is safe from him at once, and the report goes on until it arrives', async () => {
  const {id, blocking} = enter();
  const {server} = standIn;
  const {contacts} = context;
  const isListed = () => Boolean(contacts.selectors.contacts.get('263'));
  const write = () => server.control.act({member: '263', does: 'write', to: id, text: 'Hello'});
  const reports = () => server.log.after().filter(({path}) => path === REPORT.path);
  write();
  await completed(done => contacts.actions.fetchContacts(done));
  await until(isListed);
  server.log.clear();

  // The first report gets a 429, and the block must not wait for its repeat.
  server.rule({...REPORT, status: 429, times: 1});
  const hasArrived = blocking.reportAndBlockUser('263', '/users/263');
  expect(isListed()).toBe(false);
  await until(() => server.world.relations.isBlocked(id, '263'));
  // A message sent after the block must not bring the contact back.
  write();
  // False means that the report has not arrived yet; it is repeated after the promise has
  // resolved, so the log is watched for the second request.
  expect(await hasArrived).toBe(false);
  expect(isListed()).toBe(false);
  await until(() => reports().length === 2);
  expect(reports()[1]?.body).toEqual({'user-id': '263', content: '/users/263'});
});

test('a refused report and a failed block are told, and neither stops the other', async () => {
  const {id, blocking} = enter();
  const {server} = standIn;
  server.rule({...REPORT, status: 400, times: 1});
  // A 400 is final, unlike the 429 above, and rejects the promise.
  await expect(blocking.reportAndBlockUser('264', '/users/264')).rejects.toMatchObject({
    status: 400,
  });
  // Polled, since the rejection may come before the block is through.
  await until(() => server.world.relations.isBlocked(id, '264'));

  server.log.clear();
  server.rule({method: 'POST', path: TAGS, status: 500, times: 1});
  await expect(blocking.reportAndBlockUser('265', '/users/265')).rejects.toMatchObject({
    status: 500,
  });
  // The failed block has not kept the report from going out, once.
  expect(server.log.after().filter(({path}) => path === REPORT.path)).toHaveLength(1);
});
