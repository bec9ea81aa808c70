import {useEffect} from 'react';
import {Redevu} from '@/analytics/Redevu';
import {RedevuEvents} from '@/analytics/RedevuEvents';
import {isLowScreen, isSmallDeviceScreen, isWideScreen, scaleSizeByHeight} from '@/core/theme';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import type {QuestionScreenProps} from '../questionScreen';
import {StoryScreen} from './StoryScreen';

const imageOverlap = isWideScreen
  ? scaleSizeByHeight(300)
  : isSmallDeviceScreen
    ? scaleSizeByHeight(isLowScreen ? 188 : 110)
    : 0;

/** Opens the second part for members who want to meet people too. */
export const LetMinglingBeginScreen = (props: QuestionScreenProps) => {
  useEffect(() => Redevu.trackEvent(RedevuEvents.RegistrationLetMinglingBeginShowPage), []);
  return (
    <StoryScreen
      {...props}
      image={images.letMinglingBegin()}
      imageOverlap={imageOverlap}
      title={strings['let-mingling-begin-screen-title']}
      subtitle={strings['let-mingling-begin-screen-subtitle']}
      button={strings['let-mingling-begin-screen-button']}
    />
  );
};
