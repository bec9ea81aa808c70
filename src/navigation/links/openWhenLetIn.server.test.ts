import {UserTagType} from '@/api/enumerations';
import {initializePersistence} from '@/core/persistence';
import {context} from '@/stores/context';
import {signIn, signOut} from '../../../test/member';
import {startStandIn} from '../../../test/standIn';
import {NavigationService} from '../NavigationService';
import {DeepLinkSegment} from './deepLinkSegments';
import {openWhenDecided} from './openWhenDecided';
import {openWhenLetIn} from './openWhenLetIn';

jest.mock('../NavigationService', () => ({
  NavigationService: {navigate: jest.fn(), currentStack: () => []},
}));

const standIn = startStandIn();
beforeAll(() => initializePersistence());

const enter = () => {
  signOut();
  context.user.tags.actions.reset();
  signIn(standIn.server, standIn.server.control.member());
};
const subscribe = () => context.user.tags.actions.addTagToState(UserTagType.Subscription);

test.each([
  {link: 'daily Voziz', open: () => openWhenLetIn[DeepLinkSegment.DailyFreeVoziz]?.()},
  {link: 'purchase', open: () => openWhenDecided[DeepLinkSegment.Purchase]?.(undefined, false)},
])('the $link link waits for the tags of its own member only', ({open}) => {
  jest.mocked(NavigationService.navigate).mockClear();
  enter();
  open();
  enter();
  subscribe();
  expect(NavigationService.navigate).not.toHaveBeenCalled();

  enter();
  open();
  subscribe();
  expect(NavigationService.navigate).toHaveBeenCalledTimes(1);
});
