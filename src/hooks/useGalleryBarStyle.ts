import {useEffect} from 'react';
import {afterInteractions} from '@/core/afterInteractions';
import {setBarStyle} from '@/platform/statusBar';
import {useIsFocused, useNavigation} from './navigation';

/** Keeps the status bar legible over a gallery's light and dark pages. */
export const useGalleryBarStyle = (isOnLight: boolean) => {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused) {
      // Every change of screen sets the bar too, and has to come first.
      afterInteractions(
        () => navigation.isFocused() && setBarStyle(isOnLight ? 'dark-content' : 'light-content'),
      );
    }
  }, [isFocused, isOnLight, navigation]);
};
