import {asapScheduler, filter, observeOn, Subscription} from 'rxjs';
import {MessagesError} from '@/api/adapters';
import {afterInteractions} from '@/core/afterInteractions';
import {safeSubscribe} from '@/core/streams';
import {showAlert} from '@/platform/dialogs';
import {strings} from '@/resources/strings';
import {openGame} from '@/services/cardGame/openGame';
import {MessagesReader} from '@/services/messagesReader/MessagesReader';
import {context} from '@/stores/context';
import {untilAnswered} from '@/stores/shared/untilAnswered';
import {endOtherEdit} from './input/useEditedMessage';
import {deselectMessage} from './messageActions';

export type ChatToOpen = {
  userId: string;
  isAIUser: boolean;
  isOrvelChatUser: boolean;
  shouldMakeSafeModeRequest?: boolean;
};

/** Several chats may be mounted, but only one is open. */
let current: Subscription | undefined;

/** The failed uploads of other chats stay there, marked as not delivered. */
const takeOutFailedUploads = (userId: string) => {
  const {actions, selectors} = context.messages;
  showAlert(strings.error, strings['chat-screen-upload-media-error']);
  for (const [tag, {errorType}] of Object.entries(selectors.errorsByMessageTag)) {
    const isListed = selectors.getConversation(userId)?.messages.get(tag);
    if (isListed && errorType === MessagesError.UploadFailed) {
      actions.removeMessage({userId, tag});
    }
  }
  actions.resetError();
};

const watchUploads = (userId: string) => {
  const {actions, selectors} = context.messages;
  // What failed while no chat was open is told by its message alone.
  if (selectors.error === MessagesError.UploadFailed) {
    actions.resetError();
  }
  const failures$ = selectors.error$.pipe(
    filter(error => error === MessagesError.UploadFailed),
    observeOn(asapScheduler),
  );
  return safeSubscribe(failures$, () => takeOutFailedUploads(userId));
};

const enter = (chat: ChatToOpen, stay: Subscription) => {
  const {userId, isAIUser, isOrvelChatUser, shouldMakeSafeModeRequest} = chat;
  // From here on the reader marks what is unread, now and as it comes.
  MessagesReader.shared().setChatAttendee(userId);
  context.contacts.actions.markAsRead({userId});
  if (!isAIUser && !isOrvelChatUser) {
    context.constants.actions.fetchDialogStopWords();
    if (shouldMakeSafeModeRequest !== false) {
      untilAnswered(done => context.messages.actions.getSafeModeState({userId}, done), {
        isNeeded: () => !stay.closed,
      });
    }
  }
  if (!isOrvelChatUser) {
    context.likes.actions.checkForTags(userId);
  }
};

const leave = ({userId}: ChatToOpen) => {
  context.contacts.actions.markAsRead({userId});
  MessagesReader.shared().setChatAttendee(null);
  deselectMessage();
};

/** Makes a chat the open one, until its subscription ends or another one is opened. */
export const openChat = (chat: ChatToOpen) => {
  current?.unsubscribe();
  endOtherEdit(chat.userId);
  const stay = new Subscription(() => leave(chat));
  current = stay;
  stay.add(watchUploads(chat.userId));
  if (!chat.isAIUser && !chat.isOrvelChatUser) {
    stay.add(openGame(chat.userId));
  }
  afterInteractions(() => !stay.closed && enter(chat, stay));
  return stay;
};
