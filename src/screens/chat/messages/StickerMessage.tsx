/*
 * Draws a sticker by looking up the message's content, which is a sticker id, in the shared
 * sticker store. The picture sits in the message menu with its time below. When the store has no
 * usable entry or the image fails to load, a placeholder word takes its place.
 */
import {Image} from 'expo-image';
import {memo, useState} from 'react';
import {scaleSize} from '@/core/theme';
import {stickerSource} from '@/core/utilities/stickerSource';
import {useStore} from '@/hooks/useStore';
import {strings} from '@/resources/strings';
import {context} from '@/stores/context';
import {getStickerNameFromId} from '../helpers/getStickerNameFromId';
import {MessageMenu} from './MessageMenu';
import type {MessageViewProps} from './messageViewProps';
import {PlaceholderMessage} from './TextMessage';
import {WithTime} from './WithTime';

const defaultStickerSize = 160;

export const StickerMessage = memo((props: MessageViewProps) => {
  const {message} = props;
  const sticker = useStore(context.stickers.store, state => state.stickers[message.content]);
  // Nothing resets this, so after one failed load the placeholder stays until the component is
  // mounted anew.
  const [hasFailed, setFailed] = useState(false);
  const word = strings['chat-message-sticker-content-placeholder'];
  // The id is the sender's: "constructor" finds something too.
  if (!sticker?.basename || hasFailed) {
    return <PlaceholderMessage {...props} word={word} />;
  }
  // A width or height that is missing or 0 falls back to 160, before scaling, so the picture does
  // not collapse.
  return (
    <WithTime {...props}>
      <MessageMenu message={message} label={`${word}: ${getStickerNameFromId(sticker.id)}`}>
        <Image
          source={stickerSource(sticker.basename)}
          contentFit="contain"
          cachePolicy="memory-disk"
          style={{
            width: scaleSize(sticker.width || defaultStickerSize),
            height: scaleSize(sticker.height || defaultStickerSize),
          }}
          onError={() => setFailed(true)}
        />
      </MessageMenu>
    </WithTime>
  );
});
