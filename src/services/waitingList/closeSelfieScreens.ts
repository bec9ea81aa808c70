import {NavigationService} from '@/navigation/NavigationService';
import {AppRoutes} from '@/navigation/routes';

/** After a selfie, so that neither the camera nor its prompt stays under the screen that follows. */
export const closeSelfieScreens = () => {
  for (const route of [AppRoutes.VerifyPhotoUpload, AppRoutes.VerifyPhoto]) {
    if (NavigationService.getLastRoute() === route) {
      NavigationService.pop();
    }
  }
};
