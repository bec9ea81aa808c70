import {parseAddress} from './address';

const PASSWORD = 'overlay,password';
const EMAIL_CONFIRMATION = 'emit=command.notifications.email.confirm';

/** The value that follows `name=` in the fragment of an address. */
export const valueInFragment = (fragment: string, name: string) =>
  fragment
    .split('&')
    .find(part => part.startsWith(`${name}=`))
    ?.slice(name.length + 1);

/** The token of a link that resets the password, or nothing. */
export const passwordResetToken = (address: string) => {
  const {fragment} = parseAddress(address);
  return fragment.includes(PASSWORD) ? valueInFragment(fragment, 'token') : undefined;
};

/** The token of a link that confirms an e-mail address, or nothing. */
export const emailConfirmationToken = (address: string) => {
  const {fragment} = parseAddress(address);
  return fragment.includes(EMAIL_CONFIRMATION) && !fragment.includes(PASSWORD)
    ? valueInFragment(fragment, 'token')
    : undefined;
};
