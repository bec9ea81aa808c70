import {api} from '@/api';
import {showEmailVerifiedAlert, showSomethingWentWrongAlert} from '@/components/alerts';
import {afterInteractions} from '@/core/afterInteractions';
import {toBase64} from '@/core/base64';
import type {Dispatch} from '@/core/flux';
import {DeviceSettingsKeys, initialPersistence, PersistenceScopes} from '@/core/persistence';
import {within} from '@/core/within';

type Validated = {email: string; valid: boolean};

const ATTEMPTS = 3;
/** Whoever signs up waits for the check. */
const LONGEST_WAIT = 3000;

const isSwitchedOff = () =>
  initialPersistence.read(
    PersistenceScopes.DeviceSettings,
    DeviceSettingsKeys.EmailValidationEnabled,
  ) === false;

const confirm = async (token: string, attempts = ATTEMPTS): Promise<boolean> => {
  try {
    const {status} = await api.notifications.confirmation('electronicmail').patch(token);
    return status === 200;
  } catch {
    return attempts > 1 && confirm(token, attempts - 1);
  }
};

export const createEmailAddressesActions = () => ({
  /** An address whose check fails or stays out may be used: only a clear "no" refuses it. */
  validate: (email: string) => (dispatch: Dispatch<Validated>) => {
    if (isSwitchedOff()) {
      dispatch({email, valid: true});
      return;
    }
    within(LONGEST_WAIT, api.electronicmail.addresses.get(toBase64(email))).then(
      ({data}) => dispatch({email, valid: data?.valid !== false}),
      () => dispatch({email, valid: true}),
    );
  },

  /** Confirms an address with the token of a link from a mail, and tells the member how it went. */
  verifyEmail: (token: string) => () => {
    confirm(token).then(isConfirmed =>
      afterInteractions(() =>
        isConfirmed ? showEmailVerifiedAlert() : showSomethingWentWrongAlert(),
      ),
    );
  },
});
