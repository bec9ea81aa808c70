import {isSmallDeviceScreen, isWideScreen, scaleSizeByHeight} from '@/core/theme';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import type {QuestionScreenProps} from '../questionScreen';
import {StoryScreen} from './StoryScreen';

const imageOverlap = isWideScreen
  ? scaleSizeByHeight(360)
  : isSmallDeviceScreen
    ? scaleSizeByHeight(110)
    : 0;

/** The first part is over; the chat with the companion follows. */
export const AreYouReadyScreen = (props: QuestionScreenProps) => (
  <StoryScreen
    {...props}
    image={images.areYouReady()}
    imageOverlap={imageOverlap}
    title={strings['are-you-ready-screen-title']}
    subtitle={strings['are-you-ready-screen-subtitle']}
    button={strings['are-you-ready-screen-button']}
  />
);
