import {isIOS} from '@/platform/device';

/** How tests find a view: its test identifier on iOS, its accessibility label on Android. */
export const testIdProps = (label: string) =>
  isIOS ? {testID: label} : {accessibilityLabel: label};
