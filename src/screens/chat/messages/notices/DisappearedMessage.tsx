/*
 * Shows a notice, within the message's menu, that a one-view medium has been seen. The message's
 * meta gives the medium, and its direction gives the wording.
 */
import {memo} from 'react';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {MessageMenu} from '../MessageMenu';
import type {MessageViewProps} from '../messageViewProps';
import {WithTime} from '../WithTime';
import {Notice} from './Notice';

/** What is left of a one-view photo or video that has been seen. */
export const DisappearedMessage = memo((props: MessageViewProps) => {
  const {message, name} = props;
  // Whatever has no video record counts as a photo.
  const medium = message.meta.video ? 'video' : 'photo';
  // The two texts take different arguments: the outgoing one the name and then the medium, the
  // incoming one the medium alone.
  return (
    <WithTime {...props} style={undefined}>
      <MessageMenu message={message}>
        <Notice outgoing={message.outgoing} icon={images.disappearingMessageSeen()}>
          {message.outgoing
            ? strings.formatString(strings['outgoing-disappearing-message-seen'], name, medium)
            : strings.formatString(strings['incoming-disappearing-message-seen'], medium)}
        </Notice>
      </MessageMenu>
    </WithTime>
  );
});
