import {memo, useState} from 'react';
import {View} from 'react-native';
import {createStyles, deviceHeight, deviceWidth} from '@/core/theme';
import {VectorAnimation} from '@/platform/vectorAnimation';
import {Resources} from '@/resources';

type NewChatAnimationProps = {
  isFlashMessage: boolean;
  /** Turning true plays it once more, unless it is still running. */
  triggerAnimation: boolean;
};

/** Plays over a chat that the other member has opened with a flash message. */
export const NewChatAnimation = memo(
  ({isFlashMessage, triggerAnimation}: NewChatAnimationProps) => {
    const [triggerAtEnd, setTriggerAtEnd] = useState<boolean>();
    if (!isFlashMessage || triggerAtEnd === triggerAnimation) {
      return null;
    }
    return (
      <View testID="new-chat-animation" style={styles.layer}>
        <VectorAnimation
          source={Resources.animations.chatFlashMessage()}
          loop={false}
          resizeMode="cover"
          style={styles.animation}
          onFinish={() => setTriggerAtEnd(triggerAnimation)}
        />
      </View>
    );
  },
);

const styles = createStyles({
  layer: {position: 'absolute', top: 0, left: 0, pointerEvents: 'none'},
  animation: {width: deviceWidth, height: deviceHeight},
});
