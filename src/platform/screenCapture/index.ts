import {requireOptionalNativeModule} from 'expo';
import {allowScreenCaptureAsync, preventScreenCaptureAsync} from 'expo-screen-capture';
import {Image} from 'react-native';
import type {ScreenCapture} from './types';

type ImageDescription = {uri: string; width: number; height: number; scale: number};
type SecureView = {
  enableSecureView(image: ImageDescription): void;
  disableSecureView(): void;
};

/** Without this module of the iOS application captures are black. */
const secureView = requireOptionalNativeModule<SecureView>('RNScreenshotPrevent');

export const screenCapture: ScreenCapture = {
  block: async image => {
    if (secureView && image) {
      secureView.enableSecureView(Image.resolveAssetSource(image));
    } else {
      await preventScreenCaptureAsync();
    }
  },
  allow: async () => {
    secureView?.disableSecureView();
    await allowScreenCaptureAsync();
  },
};
