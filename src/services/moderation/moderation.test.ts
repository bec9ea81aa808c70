import {Subscription} from 'rxjs';
import {realtimeEvents} from '@/api/realtime/realtimeEvents';
import {WsEventType} from '@/api/realtime/wsEventType';
import {context} from '@/stores/context';
import {prepareContext} from '@/stores/rootContext';
import {UserModerationCheckerService} from './UserModerationCheckerService';

test('what the moderators change is fetched again, unless the member did it', () => {
  prepareContext();
  const {profile, media, preferences} = context.user;
  const fetches = [profile, media, preferences].map(({actions}) =>
    jest.spyOn(actions as {get: () => void}, 'get').mockImplementation(() => {}),
  );
  const fetched = (type: WsEventType, payload = {}) => {
    realtimeEvents.emit(type, payload);
    const counts = fetches.map(fetch => fetch.mock.calls.length);
    for (const fetch of fetches) {
      fetch.mockClear();
    }
    return counts;
  };
  const subscription = new Subscription();
  const checker = UserModerationCheckerService.shared();
  checker.start(subscription);

  expect(fetched(WsEventType.ModerationProfileUpdated)).toEqual([1, 1, 1]);
  expect(fetched(WsEventType.UserWaitListTagReplaced, {tags: ['approved']})).toEqual([1, 1, 1]);
  expect(fetched(WsEventType.UserWaitListTagReplaced, {tags: ['declined']})).toEqual([0, 0, 0]);
  expect(fetched(WsEventType.UserWaitListTagReplaced, {tags: []})).toEqual([0, 0, 0]);

  checker.setManualDelete(true);
  expect(fetched(WsEventType.ModerationLastPhotoRemoved)).toEqual([0, 0, 0]);
  expect(fetched(WsEventType.ModerationLastPhotoRemoved)).toEqual([1, 1, 0]);

  subscription.unsubscribe();
  expect(fetched(WsEventType.ModerationProfileUpdated)).toEqual([0, 0, 0]);
});
