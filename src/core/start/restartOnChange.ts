import {Dimensions} from 'react-native';
import {locale} from '@/platform/locale';
import {restartApplication} from '@/platform/restart';
import {deviceWidth} from '../theme';

/** Texts, sizes and much else are worked out once, for the language and width at the start. */
export const restartOnChange = () => {
  locale.onChange(restartApplication);
  Dimensions.addEventListener('change', ({window}) => {
    if (Math.ceil(window.width) !== Math.ceil(deviceWidth)) {
      restartApplication();
    }
  });
};
