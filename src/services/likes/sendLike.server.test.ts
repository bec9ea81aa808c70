import {initializePersistence} from '@/core/persistence';
import {resetMemberValues} from '@/core/state/memberValues';
import {context} from '@/stores/context';
import {signIn, signOut} from '../../../test/member';
import {startStandIn} from '../../../test/standIn';
import {likesUnderWay, sendLike} from './sendLike';

const standIn = startStandIn();
beforeAll(() => initializePersistence());

test('a like that fails after its member has left is nothing to the next member', async () => {
  const {server} = standIn;
  const [first, next] = [server.control.member(), server.control.member()];
  const onFailed = jest.fn();
  server.rule({path: `/users/targeted/${first.id}/261/tags`, status: 500, delayMs: 100});
  server.rule({path: `/users/targeted/${next.id}/261/tags`, delayMs: 400});
  signIn(server, first);
  sendLike('261', {onFailed});

  signOut();
  resetMemberValues();
  signIn(server, next);
  expect(likesUnderWay.ids).toEqual([]);
  await new Promise<void>(onLiked => sendLike('261', {onLiked}));
  expect(onFailed).not.toHaveBeenCalled();
  expect(context.myLikes.selectors.myLikesIds).toEqual(['261']);
});
