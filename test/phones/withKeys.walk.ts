import {waitFor} from '@testing-library/react-native';
import {Platform} from 'react-native';
import type {StandIn} from '../../server/startServer';
import dummyKeys from './dummyKeys.json';
import {receiveInBackground, tapPush} from './fakePushes';
import {services} from './nativeEdge';
import {isOn} from './phone';
import {walk} from './walk';

let server: StandIn;

walk({
  prepare: standIn => {
    server = standIn;
    return {...dummyKeys, EXPO_PUBLIC_API_HOST: server.url};
  },
  // Facebook's switch comes with the remote configuration.
  providers: [...(Platform.OS === 'ios' ? ['Apple'] : []), 'Google', 'Facebook'],
});

test('the outside services have started, though the build has no consent service', () =>
  waitFor(() => {
    expect(services.attribution.startSdk).toHaveBeenCalledTimes(1);
    expect(services.analytics.setAnalyticsCollectionEnabled).toHaveBeenCalledWith(undefined, true);
    expect(services.crashlytics.setUserId).toHaveBeenCalled();
  }));

test('the phone is registered for pushes, and a tap on one opens its link', async () => {
  // In alphabetical order, since the addresses are sorted before the comparison: on iOS
  // activity-token@ios comes before phone-token@ios.
  const tokens = Platform.OS === 'ios' ? ['activity-token', 'phone-token'] : ['phone-token'];
  const addresses = server.world.member('9').pushAddresses.map(({address}) => address);
  expect(addresses.sort()).toEqual(tokens.map(token => `${token}@${Platform.OS}`));

  const push = {title: 'New likes', text: 'Look', image: '/a', uri: 'orvel:///likes'};
  await receiveInBackground(push);
  tapPush(push);
  await isOn('LikesTab');
});
