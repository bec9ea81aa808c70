/*
 * Sends log records and the user to Datadog if the build has a client token; without one `load`
 * gives undefined and the methods do nothing. `start` sets the library up and lets a failure reach
 * its caller, while `log` and `setUser` return at once and drop theirs. Neither of these two waits
 * for `start`.
 */
import {buildSettings} from '@/core/config/buildSettings';
import type {LogService} from './types';

const {datadogClientToken, datadogApplicationId} = buildSettings;

/** The library is loaded only by builds that have a key for it. */
const load = () =>
  datadogClientToken ? import('@datadog/mobile-react-native') : Promise.resolve(undefined);

/**
 * Nobody awaits the promises that end in this, so a failure would otherwise become an unhandled
 * rejection.
 */
const ignore = () => {};

export const logService: LogService = {
  async start(environment) {
    const sdk = await load();
    if (!sdk) {
      return;
    }
    const {BatchSize, CoreConfiguration, DdSdkReactNative, TrackingConsent, UploadFrequency} = sdk;
    // The tracking switches of RUM are off and its sample rate is 0, so no session is sampled.
    await DdSdkReactNative.initialize(
      new CoreConfiguration(datadogClientToken, environment, TrackingConsent.GRANTED, {
        site: 'US1',
        uploadFrequency: UploadFrequency.FREQUENT,
        batchSize: BatchSize.SMALL,
        logsConfiguration: {},
        rumConfiguration: {
          applicationId: datadogApplicationId,
          trackInteractions: false,
          trackResources: false,
          trackErrors: false,
          nativeCrashReportEnabled: false,
          sessionSampleRate: 0,
          nativeInteractionTracking: false,
          nativeViewTracking: false,
          trackBackgroundEvents: false,
          trackFrustrations: false,
          longTaskThresholdMs: 0,
        },
      }),
    );
  },
  log(level, message, attributes) {
    load()
      .then(sdk => sdk?.DdLogs[level](message, attributes))
      .catch(ignore);
  },
  setUser({id, uuid}) {
    load()
      .then(sdk => sdk?.DdSdkReactNative.setUserInfo({id: id ?? '', extraInfo: {uuid}}))
      .catch(ignore);
  },
};
