import {valueHolder} from './valueHolder';

/** The chat message that is being edited. */
type Editing = {messageTag: string; messageText: string};
export const editMessageState = valueHolder<'state', Editing | undefined>('state', undefined);

/** The selected chat message with what may be done to it. `Message` is the chat's own record. */
export type SelectedMessage<Message = unknown> = {
  message: Message;
  isCopyAvailable: boolean;
  isEditAvailable: boolean;
  isDeleteAvailable: boolean;
};
export const selectedMessageState = valueHolder<'state', SelectedMessage | undefined>(
  'state',
  undefined,
);
