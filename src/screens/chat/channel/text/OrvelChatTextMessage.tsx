/*
 * Shows a post's text inside a wrapper that copies it on a long press. OrvelChatTextWithLink
 * reports when a link is held, and the wrapper is disabled for that time, so that the link's own
 * long press can copy its address instead of the whole text.
 */
import {memo, useState} from 'react';
import {View} from 'react-native';
import {LongPressToCopyWrapper} from '@/components/LongPressToCopyWrapper';
import {createStyles, scaleSize} from '@/core/theme';
import {replaceNameInText} from '@/core/utilities/textMarkup';
import {useSelector} from '@/hooks/useSelector';
import {context} from '@/stores/context';
import {messageStyles} from '../../messages/messageStyles';
import type {PostProps} from '../postParts';
import {OrvelChatTextWithLink} from './OrvelChatTextWithLink';

export const OrvelChatTextMessage = memo(({message, orvelChatMessage: {text}}: PostProps) => {
  // The same name goes into the copied text and the shown one, so the two agree on it.
  const name = useSelector(context.user.profile.selectors, 'name');
  const [isLinkPressed, setLinkPressed] = useState(false);
  return (
    <LongPressToCopyWrapper content={replaceNameInText(text, name)} disabled={isLinkPressed}>
      <View style={styles.block}>
        <OrvelChatTextWithLink
          text={text}
          name={name}
          textStyle={messageStyles.text}
          linkTextStyle={styles.link}
          messageId={message.id}
          setLinkPressed={setLinkPressed}
        />
      </View>
    </LongPressToCopyWrapper>
  );
});

const styles = createStyles({
  block: {paddingHorizontal: scaleSize(16), paddingVertical: scaleSize(12)},
  link: {color: '$brandLinkTextColor', textDecorationLine: 'underline'},
});
