/*
 * Shows the three buttons under the pile and lets them answer to a drag. Both side buttons take
 * their look from buttonLookAt, fed with the drag measured towards their own side, and the chat
 * button fades out while a finger holds the card away from its place. A movement that is not made
 * by finger counts as no drag at all.
 */
import {View} from 'react-native';
import Animated, {useAnimatedStyle, useDerivedValue} from 'react-native-reanimated';
import {
  ActionButtonWithShadow,
  actionButtonSize,
} from '@/components/buttons/ActionButtonWithShadow';
import {appTheme, createStyles, deviceWidth, scaleSize} from '@/core/theme';
import {Resources} from '@/resources';
import {buttonLookAt} from './swipeRules';
import {FADE, glide, type PileMotion} from './usePileMotion';

type PileButtonsProps = {
  motion: PileMotion;
  onDislike: () => void;
  onLike: () => void;
  onChatButtonPress: () => void;
};

/** A button follows the drag at once and takes its time to come back. `side` is -1 or 1. */
const useSideButtonStyle = ({position, isByFinger}: PileMotion, side: number) =>
  useAnimatedStyle(() => {
    // Positive when the card moves to this button's side: at position -30 the hide button (side
    // -1) gets 30 and the like button -30.
    const towards = isByFinger.get() ? side * position.get() : 0;
    const {scale, opacity} = buttonLookAt(towards, deviceWidth);
    // Half of the size that scaling adds: 60 at scale 1.2 gives 60 * 0.2 / 2 = 6, which moves the
    // button outwards and down; at scale 1 it is 0.
    const shift = (actionButtonSize * (scale - 1)) / 2;
    // While the card is on this button's side the value is taken as it is, since gliding would lag
    // behind the finger.
    const grown = (value: number) => (towards > 0 ? value : glide(value, FADE));
    return {
      opacity: towards < 0 ? opacity : glide(1, FADE),
      transform: [
        {scale: grown(scale)},
        {translateX: grown(side * shift)},
        {translateY: grown(shift)},
      ],
    };
  });

/** Hide, like and chat under the pile. */
export const PileButtons = ({motion, onDislike, onLike, onChatButtonPress}: PileButtonsProps) => {
  const {position, isByFinger} = motion;
  const hideStyle = useSideButtonStyle(motion, -1);
  const likeStyle = useSideButtonStyle(motion, 1);
  // Reduced to a boolean so that the chat style is recomputed when the answer flips and not with
  // each move of the finger.
  const isDragged = useDerivedValue(() => isByFinger.get() && position.get() !== 0);
  const chatStyle = useAnimatedStyle(() => ({opacity: glide(isDragged.get() ? 0 : 1, FADE)}));
  const {images} = Resources;

  return (
    <View style={styles.row}>
      <Animated.View style={hideStyle}>
        <ActionButtonWithShadow
          label="Hide"
          icon={images.hideUserIcon()}
          tintColor={appTheme.$black}
          background={images.transparentButtonBackground()}
          style={styles.button}
          onPress={onDislike}
        />
      </Animated.View>
      <View style={styles.pair}>
        <Animated.View style={likeStyle}>
          <ActionButtonWithShadow
            label="Like"
            icon={images.addUserIcon()}
            background={images.lightButtonBackground()}
            style={styles.button}
            onPress={onLike}
          />
        </Animated.View>
        <Animated.View style={chatStyle}>
          <ActionButtonWithShadow
            label="Chat"
            icon={images.chatButtonIcon()}
            background={images.perfumeButtonBackground()}
            style={styles.button}
            onPress={onChatButtonPress}
          />
        </Animated.View>
      </View>
    </View>
  );
};

/**
 * The row has two children, so space-between puts the hide button at the left and the pair at the
 * right.
 */
const styles = createStyles({
  row: {
    width: '100%',
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingLeft: scaleSize(34),
    paddingRight: scaleSize(26),
  },
  pair: {flexDirection: 'row', gap: scaleSize(7)},
  button: {backgroundColor: '$frenchLilacLight', boxShadow: '0 0 2px rgba(0, 0, 0, 0.1)'},
});
