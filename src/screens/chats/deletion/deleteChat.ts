import {showSomethingWentWrongAlert} from '@/components/alerts';
import {Flux, finished} from '@/core/flux';
import {context} from '@/stores/context';

const succeeds = (run: Parameters<typeof finished>[0]) =>
  finished(run).then(
    () => true,
    () => false,
  );

/**
 * Takes a chat off the list at once and deletes its messages for both. If the server refuses either,
 * the member is told and gets the row back to try again.
 */
export const deleteChat = async (userId: string, {withMessages}: {withMessages: boolean}) => {
  const {contacts, messages} = context;
  const contact = contacts.selectors.contacts.get(userId);
  const isSameMember = Flux.shared().followMember();

  const [isEntryGone, areMessagesGone] = await Promise.all([
    succeeds(done => contacts.actions.deleteContactEvent(userId, done)),
    !withMessages || succeeds(done => messages.actions.deleteAllMessages({userId}, done)),
  ]);
  if ((isEntryGone && areMessagesGone) || !isSameMember()) {
    return;
  }
  if (contact) {
    contacts.actions.restoreContact({userId, contact, isEntryGone, areMessagesGone});
  }
  showSomethingWentWrongAlert();
};
