import type {ImageRequireSource} from 'react-native';

/** Screenshots and recordings of the application. */
export interface ScreenCapture {
  /** Where the phone can, captures show the image instead. */
  block(image?: ImageRequireSource): Promise<void>;
  allow(): Promise<void>;
}
