import {useEffect} from 'react';
import {map} from 'rxjs';
import {editMessageState} from '@/core/state';
import {useObservable} from '@/hooks/useObservable';
import {context} from '@/stores/context';

export const holdsMessage = (userId: string, tag: string) =>
  Boolean(context.messages.selectors.getConversation(userId)?.messages.get(tag));

const editIn = (userId: string, edit = editMessageState.state) =>
  edit && holdsMessage(userId, edit.messageTag) ? edit : undefined;

export const endOtherEdit = (userId: string) => {
  if (!editIn(userId)) {
    editMessageState.setState(undefined);
  }
};

/**
 * The open edit, if it belongs to this chat: another chat may lie above or below it. It outlasts
 * whatever covers the chat, and ends when that is closed or another one opens.
 */
export const useEditedMessage = (userId: string) => {
  useEffect(
    () => () => {
      if (editIn(userId)) {
        editMessageState.setState(undefined);
      }
    },
    [userId],
  );
  return useObservable(
    () => editMessageState.state$.pipe(map(edit => editIn(userId, edit))),
    [userId],
  );
};
