import type {ImageRequireSource} from 'react-native';
import {singleton} from '@/core/singleton';
import {densePicture} from './densePicture';

/** What the first picture shows, which does not wait for the whole list. `images` has them too. */
export const startImages = {
  /** The first frame of `logoAnimation`. */
  logo: singleton((): ImageRequireSource => densePicture(require('./assets/logo.webp'))),
  onboardingVideoPreview: singleton(
    (): ImageRequireSource => densePicture(require('./assets/onboarding-video-preview.webp')),
  ),
  studentsSplashScreenImage: singleton(
    (): ImageRequireSource =>
      densePicture(require('./assets/students/students-splash-screen-image-la.webp')),
  ),
};
