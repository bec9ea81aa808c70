import {byValue, defineModel, Flux, selectorsOf} from '@/core/flux';
import {createEmailAddressesActions} from './createEmailAddressesActions';

type EmailAddressesState = {
  /** By address, as it was typed: whether it may be used. */
  emails: Record<string, boolean>;
};

export const EmailValidation = defineModel({
  name: 'email-addresses',
  state: (): EmailAddressesState => ({emails: {}}),
  actions: createEmailAddressesActions,
  on: {
    validate: ({emails}: EmailAddressesState, {email, valid}) => ({
      emails: {...emails, [email]: valid},
    }),
  },
});

/** Which e-mail addresses are real. */
export const createEmailAddressesModel = () => {
  const {store, actions} = Flux.shared().get(EmailValidation);
  return {
    store,
    actions,
    selectors: selectorsOf(store, {
      validatedEmails: byValue((state: EmailAddressesState) => state.emails),
    }),
  };
};
