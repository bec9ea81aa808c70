import {AppRoutes} from '@/navigation/routes';
import {popup} from './popup';

/** Asks a member without a usable profile photo for one. */
export const showAddPublicPhotos = popup(AppRoutes.AddPublicPhotos);
