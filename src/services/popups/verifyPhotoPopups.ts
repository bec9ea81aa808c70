import {AppRoutes} from '@/navigation/routes';
import {popup} from './popup';

/** Asks the member for a new selfie. */
export const showVerifyPhoto = popup(AppRoutes.VerifyPhoto);

/** The same, beginning with the likes that are held back until then. */
export const showVerifyPhotoWithLikes = popup(AppRoutes.VerifyPhotoWithLikes);
