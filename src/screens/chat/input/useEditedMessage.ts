import {map} from 'rxjs';
import {editMessageState} from '@/core/state';
import {useObservable} from '@/hooks/useObservable';
import {context} from '@/stores/context';

export const holdsMessage = (userId: string, tag: string) =>
  Boolean(context.messages.selectors.getConversation(userId)?.messages.get(tag));

/** The open edit, if it belongs to this chat: another chat may lie above or below it. */
export const useEditedMessage = (userId: string) =>
  useObservable(
    () =>
      editMessageState.state$.pipe(
        map(edit => (edit && holdsMessage(userId, edit.messageTag) ? edit : undefined)),
      ),
    [userId],
  );
