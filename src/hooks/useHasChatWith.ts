import {context} from '@/stores/context';
import {useStore} from './useStore';

/** Whether the two already talk. `isKnown` is the word of whoever opened the screen, such as a chat. */
export const useHasChatWith = (userId: string, isKnown = false) =>
  useStore(context.contacts.store, ({contacts}) => contacts.get(userId) !== undefined) || isKnown;
