import {useCameraPermissions} from '@/hooks/media/useCameraPermissions';
import {useNavigation, useRouteParams} from '@/hooks/navigation';
import {AppRoutes} from '@/navigation/routes';

/** Opens the camera for the selfie once it may be used, with what the screen itself was given. */
export const useTakeSelfie = () => {
  const navigation = useNavigation();
  const params = useRouteParams<'VerifyPhoto' | 'VerifyPhotoWithLikes'>();
  const {checkPermissions} = useCameraPermissions();
  return () => checkPermissions(() => navigation.navigate(AppRoutes.VerifyPhotoUpload, params));
};
