import {BehaviorSubject, Subscription} from 'rxjs';
import {api} from '@/api';
import {FingerprintSender} from './FingerprintSender';

const mockSwitch = new BehaviorSubject(false);
jest.mock('@/core/config', () => ({
  Config: {shared: () => ({fingerprintEnabled: mockSwitch})},
  staticConfig: {config: {fingerprint: 'device-1'}},
}));
const mockPost = jest.fn().mockRejectedValue(new Error('No network'));
jest.mock('@/api', () => ({api: {user: jest.fn(() => ({devices: {post: mockPost}}))}}));

test('the device is reported once for each start, as soon as that is allowed', () => {
  const start = () => {
    const subscription = new Subscription();
    FingerprintSender.shared('9').start(subscription);
    return subscription;
  };
  start().unsubscribe();
  start();
  expect(mockPost).not.toHaveBeenCalled();
  mockSwitch.next(true);
  mockSwitch.next(false);
  mockSwitch.next(true);
  expect(api.user).toHaveBeenCalledWith('9');
  expect(mockPost.mock.calls).toEqual([[[{name: 'fingerprint', meta: {value: 'device-1'}}]]]);
});
