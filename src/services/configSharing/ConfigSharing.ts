import {shareWithNative} from '@/platform/configSharing';
import {isIOS} from '@/platform/device';

const textOf = (value: unknown) => (value ? String(value) : '');

/** The text form in which the application's native side reads a value: "a::1;;b::x". */
export const convertToString = (value: unknown) =>
  typeof value === 'object' && value !== null
    ? Object.entries(value)
        .map(([key, member]) => `${key}::${textOf(member)}`)
        .join(';;')
    : textOf(value);

/** On iOS, parts of the application that run without its script need some of the configuration. */
export const ConfigSharing = {
  set(name: string, value: unknown) {
    if (isIOS) {
      shareWithNative(name, convertToString(value));
    }
  },

  setMap(values: Record<string, unknown>) {
    for (const [name, value] of Object.entries(values)) {
      ConfigSharing.set(name, value);
    }
  },
};
