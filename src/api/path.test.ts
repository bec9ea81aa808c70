import {dialog, InvalidPath, member, path} from './path';

test.each([
  {
    given: path`/benefits/${'9'}/invites/${'../../x?y=1'}`,
    sent: '/benefits/9/invites/..%2F..%2Fx%3Fy%3D1',
  },
  {given: path`/tags/${'blurhash:L#a'}`, sent: '/tags/blurhash%3AL%23a'},
  {given: path`/dialogs/messages/${dialog('101', '9')}`, sent: '/dialogs/messages/9:101'},
])('$sent', ({given, sent}) => {
  expect(given).toBe(sent);
});

test.each([
  path`/users/${''}`,
  path`/users/${'..'}`,
  path`/users/${member('42/../7')}`,
  path`/users/${member(undefined)}`,
  path`/dialogs/messages/${dialog('9', 'x')}`,
])('a parameter that could lead elsewhere makes no path', given => {
  expect(given).toBeInstanceOf(InvalidPath);
});
