import {waitFor} from '@testing-library/react-native';
import {Platform} from 'react-native';
import dummyKeys from './dummyKeys.json';
import {services} from './nativeEdge';
import {walk} from './walk';

walk({
  prepare: ({url}) => ({...dummyKeys, EXPO_PUBLIC_API_HOST: url}),
  // Facebook's switch comes with the remote configuration.
  providers: [...(Platform.OS === 'ios' ? ['Apple'] : []), 'Google', 'Facebook'],
});

test('the outside services have started, though the build has no consent service', () =>
  waitFor(() => {
    expect(services.attribution.startSdk).toHaveBeenCalledTimes(1);
    expect(services.analytics.setAnalyticsCollectionEnabled).toHaveBeenCalledWith(undefined, true);
    expect(services.crashlytics.setUserId).toHaveBeenCalled();
  }));
