/*
 * Shows a notice where a message was deleted, worded by whether it was sent or received.
 */
import {memo} from 'react';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import type {MessageViewProps} from '../messageViewProps';
import {WithTime} from '../WithTime';
import {Notice} from './Notice';

export const DeletedMessage = memo((props: MessageViewProps) => {
  const {outgoing} = props.message;
  // `style` is cleared after the spread, so the dimming of a message never reaches `WithTime`.
  return (
    <WithTime {...props} style={undefined}>
      <Notice outgoing={outgoing} icon={images.menuDeleteIcon()}>
        {strings[outgoing ? 'outgoing-deleted-message' : 'incoming-deleted-message']}
      </Notice>
    </WithTime>
  );
});
