import {openSystemSettings} from '@/platform/systemSettings';
import {useIsLocationEnabled} from './access';

/** A press that opens the system settings unless the location is allowed, and goes on either way. */
export const useAllowLocation = (goOn: () => void) =>
  useIsLocationEnabled() ? goOn : () => openSystemSettings().then(goOn, goOn);
