/*
 * Lets a card peek out above the chat input and continues the game when it is tapped. TurnCard is
 * mounted only while useIsTurnCardShown holds, so every appearance starts with fresh animation
 * values and an undrawn card. The offset moves the whole card, while the tilt turns just the
 * underlay. A tap slides the card away and, when the slide's time is up, looks at the game again
 * before making the move.
 */
import {useEffect, useRef} from 'react';
import {Pressable, View} from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import {afterInteractions} from '@/core/afterInteractions';
import {Flux} from '@/core/flux';
import {createStyles, scaleSize} from '@/core/theme';
import {triggerHapticFeedback} from '@/core/utilities/triggerHapticFeedback';
import {animateNextLayout} from '@/platform/layoutAnimation';
import {unlessAccountHidden} from '@/screens/cardActions/unlessAccountHidden';
import {cardGameState} from '@/services/cardGame/cardGameState';
import {showMyTurnCardFromBottom} from '@/services/cardGame/gameRules';
import {continueCardGame} from '@/services/cardGame/moves';
import {CardShirts, cardShirts} from '../helpers/cardShirts';
import {cardHeight, cardStyles, underlayRotation} from './cardStyles';
import {TurnBadge} from './TurnBadge';
import {useIsTurnCardShown} from './useCardGame';

type CardGameHiddenCardProps = {
  userId: string;
  onMessageSent: () => void;
  onClosePress: () => void;
};

/** What the card may take of the room above the input. */
export const turnCardRoom = scaleSize(80);

// Downward from the top of the input.
const hiddenCardTranslate = scaleSize(-42);
/**
 * At offset 0 the card's top meets the lower edge of the clipping window. The further way down
 * also takes along the corner of the tilted underlay, which rises up to about 20 above the face
 * before scaling.
 */
const hiddenCardTranslateToHide = scaleSize(50);
const OVERSHOOT = 5;
const SLIDE = {duration: 300};

const shirt = cardShirts[CardShirts.Fourth];

const TurnCard = ({userId, onMessageSent, onClosePress}: CardGameHiddenCardProps) => {
  const offset = useSharedValue(cardHeight);
  const tilt = useSharedValue(0);
  const sliding = useAnimatedStyle(() => ({transform: [{translateY: offset.get()}]}));
  const tilting = useAnimatedStyle(() => ({transform: [{rotate: `${tilt.get()}deg`}]}));

  useEffect(() => {
    afterInteractions(() => {
      // Rises past the resting place and settles back: with a scaled 42, to -47 in 300 ms and then
      // to -42 in 150 ms.
      offset.set(
        withSequence(
          withTiming(hiddenCardTranslate - OVERSHOOT, SLIDE),
          withTiming(hiddenCardTranslate, {duration: 150}),
        ),
      );
      // Begins at 250 ms, just before the rise ends at 300, so the two movements run into each
      // other.
      tilt.set(withDelay(250, withTiming(underlayRotation, SLIDE)));
    });
  }, [offset, tilt]);

  // A ref takes effect at once, without waiting for a render, so a quick second tap can't start a
  // second timer and a second move. It is not reset: one mounted card is drawn at most once.
  const isDrawn = useRef(false);
  const draw = () => {
    if (isDrawn.current) {
      return;
    }
    isDrawn.current = true;
    triggerHapticFeedback();
    offset.set(withTiming(hiddenCardTranslateToHide, SLIDE));
    // Taken at the tap and asked when the timer fires, so the move is not made if the member has
    // changed in between.
    const isSameMember = Flux.shared().followMember();
    // By the clock: the animation ends with the screen, and a card that was tapped is drawn.
    setTimeout(() => {
      const game = cardGameState.with(userId);
      // A null chatUserId does not count as over, so the move still goes ahead. It is dropped when
      // the game has a chat user but no longer shows the turn card.
      const isTurnOver = game.chatUserId !== null && !showMyTurnCardFromBottom(game);
      if (isSameMember() && !isTurnOver) {
        animateNextLayout();
        continueCardGame(userId, onMessageSent);
      }
    }, SLIDE.duration);
  };

  return (
    <View testID="turn-card" pointerEvents="box-none" style={styles.window}>
      <Animated.View style={[cardStyles.size, styles.card, sliding]}>
        <Animated.View
          style={[cardStyles.layer, {backgroundColor: shirt.underlayBackgroundColor}, tilting]}
        />
        <Pressable
          role="button"
          aria-label="Draw a card"
          style={[cardStyles.layer, styles.peeking, {backgroundColor: shirt.backgroundColor}]}
          onPress={() => unlessAccountHidden(draw)()}
        />
        <TurnBadge tintColor={shirt.iconTintColor} onActionsOpened={onClosePress} />
      </Animated.View>
    </View>
  );
};

/** Peeks out from behind the input when it is the member's turn to draw. */
export const CardGameHiddenCard = (props: CardGameHiddenCardProps) =>
  useIsTurnCardShown(props.userId) && <TurnCard {...props} />;

/**
 * The window ends at the input's top edge and clips whatever hangs below it. The peeking area is 5
 * + 42 = 47 high for a scaled 42, which is as far as the card gets above that edge during the
 * overshoot.
 */
const styles = createStyles({
  window: {
    position: 'absolute',
    top: -turnCardRoom,
    left: 0,
    right: 0,
    height: turnCardRoom,
    overflow: 'hidden',
  },
  card: {position: 'absolute', top: turnCardRoom, alignSelf: 'center'},
  // No higher than what shows of it, or a screen reader would aim behind the input.
  peeking: {
    height: OVERSHOOT - hiddenCardTranslate,
    borderBottomLeftRadius: 0,
    borderBottomRightRadius: 0,
  },
});
