import {useEffect} from 'react';
import {FirebaseTracker} from '@/analytics/FirebaseTracker';
import {NavigationService} from '@/navigation/NavigationService';

export const CurrentScreenTrackingService = () => {
  useEffect(
    () =>
      NavigationService.listen(({previousStack, stack}) => {
        const screen = stack?.at(-1);
        if (screen && screen !== previousStack?.at(-1)) {
          FirebaseTracker.shared().trackScreenChange(screen);
        }
      }),
    [],
  );
  return null;
};
