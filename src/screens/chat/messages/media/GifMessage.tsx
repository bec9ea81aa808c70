/*
 * Shows a GIF from the web address in the message's content, in a box sized by the sender's ratio.
 * A spinner covers it until it has loaded, and a tap opens it in the photo viewer. An address that
 * is not http or https, or a failed load, gives the placeholder word instead.
 */
import {Image} from 'expo-image';
import {memo, useState} from 'react';
import {View} from 'react-native';
import {createStyles} from '@/core/theme';
import {NavigationService} from '@/navigation/NavigationService';
import {strings} from '@/resources/strings';
import {MessageMenu} from '../MessageMenu';
import type {MessageViewProps} from '../messageViewProps';
import {PlaceholderMessage} from '../TextMessage';
import {WithTime} from '../WithTime';
import {LoadingLayer} from './LoadingLayer';
import {mediaStyles, photoHeight, photoWidth} from './mediaStyles';
import {mediumOf} from './viewerParams';

/** The image library would also read this phone's files, or draw a "blurhash:/" of any size. */
const WEB_ADDRESS = /^https?:\/\//i;

/** The ratio is whatever the sender's phone wrote. */
const heightOf = (aspectRatio: unknown) =>
  Math.min(photoHeight, photoWidth / (Number(aspectRatio) > 0 ? Number(aspectRatio) : 1));

export const GifMessage = memo((props: MessageViewProps) => {
  const {message} = props;
  const {content, id, meta} = message;
  // One value rather than two flags, so that a load cannot count as both done and failed.
  const [load, setLoad] = useState<'running' | 'done' | 'failed'>('running');
  const word = strings['chat-message-gif-content-placeholder'];
  // The address is tested before the image is mounted, so a refused one is never handed to the
  // image library.
  if (!WEB_ADDRESS.test(content) || load === 'failed') {
    return <PlaceholderMessage {...props} word={word} />;
  }

  // The last two keys come after the spread and so win over any of the same name in `mediumOf`.
  const open = () =>
    NavigationService.navigate('ViewPhoto', {
      ...mediumOf(message),
      _source: content,
      messageId: id,
    });
  // The height is the width divided by the ratio: 2 gives half of `photoWidth`, and 0.1 would give
  // ten times as much but is cut at `photoHeight`. A ratio that is missing, zero, negative or not
  // a number counts as 1.
  return (
    <WithTime {...props}>
      <MessageMenu message={message} label={word} onSingleTap={open}>
        <View style={[mediaStyles.box, styles.box, {height: heightOf(meta.aspectRatio)}]}>
          {/* Not `UserPhoto`: it would send the token with an address on the API host. */}
          <Image
            source={content}
            cachePolicy="memory-disk"
            style={mediaStyles.layer}
            onLoad={() => setLoad('done')}
            onError={() => setLoad('failed')}
          />
          {load === 'running' && <LoadingLayer />}
        </View>
      </MessageMenu>
    </WithTime>
  );
});

const styles = createStyles({box: {backgroundColor: '$wildSand'}});
