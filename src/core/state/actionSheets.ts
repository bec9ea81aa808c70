import type {DisplayPlace} from '../theme/displayPlace';
import {valueHolder} from './valueHolder';

type BottomSheet = {title: string; description: string; onDismiss?: () => void};
/** What the application-wide bottom sheet shows; null closes it. */
export const bottomActionSheetHandler = valueHolder<'handlerState', BottomSheet | null>(
  'handlerState',
  null,
);

type VerifiedProfileSheet = {isMyProfile: boolean; place?: DisplayPlace};
/** The same for the sheet that explains the verified badge. */
export const verifiedProfileBottomActionSheetHandler = valueHolder<
  'handlerState',
  VerifiedProfileSheet | null
>('handlerState', null);
