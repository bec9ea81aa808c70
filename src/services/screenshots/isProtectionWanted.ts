import type {ConfigState} from '@/stores/config/configState';

/** `override` is what developer mode has stored on the device; it decides alone. */
export const isProtectionWanted = (
  {features}: Pick<ConfigState, 'features'>,
  email?: string | null,
  override?: boolean | null,
) => {
  if (typeof override === 'boolean') {
    return override;
  }
  const {preventScreenShotEnabled = true, preventScreenShotDisabledEmails = []} = features ?? {};
  return (
    Boolean(preventScreenShotEnabled) &&
    !preventScreenShotDisabledEmails.includes((email ?? '').toLowerCase())
  );
};
