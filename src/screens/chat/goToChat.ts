import isEqual from 'fast-deep-equal';
import type {UserEvent} from '@/api/adapters';
import {Flux, finished} from '@/core/flux';
import {ignoreFailure} from '@/core/guard';
import {within} from '@/core/within';
import {NavigationService} from '@/navigation/NavigationService';
import {context} from '@/stores/context';
import {otherMemberOf} from '@/stores/shared/otherMember';

type ChatOptions = {onMessageSent?: () => void; isModal?: boolean};

/** After this the chat opens without the answer and asks again by itself. */
const LONGEST_WAIT = 2000;

let isAsking = false;

const isSafeModeKnown = (userId: string) =>
  context.messages.store.getState().users[userId]?.safeModeEnabled !== undefined;

const askForSafeMode = async (userId: string) => {
  isAsking = true;
  const answer = finished(done => context.messages.actions.getSafeModeState({userId}, done));
  await within(LONGEST_WAIT, answer).catch(ignoreFailure);
  isAsking = false;
};

/** Opens the chat with the member of a like, visit or contact, knowing whether safe mode is on. */
export const goToChatWithSafeModeCheck = async (event: UserEvent, options?: ChatOptions) => {
  if (!event['user-id'] || isAsking) {
    return;
  }
  const id = otherMemberOf(event);
  const user = event['user-details'];
  const isDue =
    user?.gender !== context.user.profile.selectors.gender &&
    !user?.isAi &&
    id !== context.orvelChat.selectors.operatorId;
  const open = (shouldMakeSafeModeRequest: boolean) =>
    NavigationService.navigate('Chat', {id, user, shouldMakeSafeModeRequest, ...options});

  if (!isDue || isSafeModeKnown(id)) {
    return open(isDue);
  }
  const isSameMember = Flux.shared().followMember();
  const pressedAt = NavigationService.currentStack();
  await askForSafeMode(id);
  if (isSameMember() && isEqual(pressedAt, NavigationService.currentStack())) {
    open(!isSafeModeKnown(id));
  }
};

/** `event` is the member's row in the list that the press came from, if there is one. */
export const goToChat = (id: string, event: UserEvent | undefined, options?: ChatOptions) => {
  if (event) {
    goToChatWithSafeModeCheck(event, options);
  } else {
    NavigationService.navigate('Chat', {id, ...options});
  }
};
