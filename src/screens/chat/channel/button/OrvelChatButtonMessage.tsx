/*
 * Draws a post's button and passes its address and moderation result to the handler from
 * useButtonUrlHandler when pressed. The button is disabled while that hook reports the special
 * offer as loading. Its padding depends on where the post's text stands.
 */
import {memo} from 'react';
import {View} from 'react-native';
import {Button} from '@/components/buttons';
import {createStyles, scaleSize} from '@/core/theme';
import type {ChannelMessage} from '@/stores/orvelChat/orvelChatState';
import {fullWidth} from '../channelLayout';
import {sideOfText} from '../postParts';
import {useButtonUrlHandler} from './useButtonUrlHandler';

type OrvelChatButtonMessageProps = {orvelChatMessage: ChannelMessage; index: number};

export const OrvelChatButtonMessage = memo(
  ({orvelChatMessage: post, index}: OrvelChatButtonMessageProps) => {
    const {buttonTitle, buttonUrl, aiDecision} = post.meta;
    const {handleUrl, isLoading} = useButtonUrlHandler();
    // The index must be the button's place in partOrder(post), because the neighbours are looked
    // up from it. With ['Text', 'Button'] and index 1 the side is 'above', so the top padding
    // drops from 24 to 12 scaled units.
    const side = sideOfText(post, index);
    return (
      <View style={[styles.block, side && styles[side]]}>
        <Button
          title={buttonTitle}
          titleStyle={styles.title}
          numberOfLines={2}
          disabled={isLoading}
          onPress={() => handleUrl(buttonUrl, aiDecision)}
        />
      </View>
    );
  },
);

const styles = createStyles({
  block: {width: fullWidth, paddingVertical: scaleSize(24), paddingHorizontal: scaleSize(16)},
  // The text brings the other half of the gap.
  above: {paddingTop: scaleSize(12)},
  below: {paddingBottom: scaleSize(12)},
  title: {textAlign: 'center', lineHeight: scaleSize(20)},
});
