/*
 * Shows an invitation as three fanned card backs, a text with the name, buttons to decline or
 * accept, and a button for the rules. The choice buttons depend on showActions together with a
 * local flag. Declining and accepting pass hideActions along to the game's moves, so the flag is
 * cleared when they call it and not by the press itself. useCardsAnimation moves the cards and
 * reports when the box has left, after which nothing is rendered.
 */
import {useEffect, useState} from 'react';
import {Image, Keyboard, type StyleProp, View, type ViewStyle} from 'react-native';
import Animated from 'react-native-reanimated';
import {TouchableOpacity} from '@/components/buttons';
import {LabelText} from '@/components/texts';
import {appTheme, createStyles, hitSlop, scaleSize} from '@/core/theme';
import {animateNextLayout} from '@/platform/layoutAnimation';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {unlessAccountHidden} from '@/screens/cardActions/unlessAccountHidden';
import {cardGameRulesSheetHandler} from '@/services/cardGame/cardGameState';
import {cardGameTracker} from '@/services/cardGame/cardGameTracker';
import {acceptCardGame, stopCardGame} from '@/services/cardGame/moves';
import type {ChatMessage} from '@/stores/messages/chatMessage';
import {CardShirts, cardShirts} from '../../helpers/cardShirts';
import {IconButton} from '../../input/IconButton';
import {peerOf} from '../../messageActions';
import {bubbleRadius} from '../../messages/messageStyles';
import {invitationWidth, useCardsAnimation} from './useCardsAnimation';

type CardGameStartMessageProps = {
  message: ChatMessage;
  name?: string;
  /** No move has followed it. */
  showActions: boolean;
  /**
   * The box stays mounted while this is true until the animation reports that it has left.
   */
  isFolded: boolean;
  style?: StyleProp<ViewStyle>;
};

/**
 * Fills the box around it; the sizes of the three cards are set by the styles left, middle and
 * right.
 */
const Back = ({shirt}: {shirt: CardShirts}) => (
  <Image source={cardShirts[shirt].image} style={styles.back} />
);

const showRules = () => {
  Keyboard.dismiss();
  cardGameRulesSheetHandler.setOpened(true);
};

/** The other member's invitation. */
export const CardGameStartMessage = ({
  message,
  name = '',
  showActions,
  isFolded,
  style,
}: CardGameStartMessageProps) => {
  const userId = peerOf(message);
  const question = message.content;
  const motion = useCardsAnimation(showActions, isFolded);
  // Keeps the value of the first render. An invitation already answered by then starts with false,
  // and its buttons show only if showActions turns true. One that starts with true keeps its
  // buttons when showActions goes false, until hideActions runs or the row folds.
  const [awaitsChoice, setAwaitsChoice] = useState(showActions);
  // A choice that was lost on its way leaves the invitation the newest move again.
  const hasActions = showActions || (awaitsChoice && !isFolded);

  // A folded invitation must not set its question, since the tracker's card text is also set by
  // other cards and would be overwritten. Effects run in the order written, so on mount the
  // question is set before the view is tracked below.
  useEffect(() => {
    if (question && !isFolded) {
      cardGameTracker.setCardText(question);
    }
  }, [question, isFolded]);

  // Follows the combined value, so showActions going false while the choice is still awaited does
  // not report a second view. Buttons that were gone and come back do.
  useEffect(() => {
    if (hasActions) {
      cardGameTracker.trackInviteViewed(userId);
    }
  }, [hasActions, userId]);

  // Stands below the hooks, because React needs the same hooks to run in every render.
  if (motion.hasLeft) {
    return null;
  }
  // The animation is requested first, so that it covers the layout change made by the state
  // update. Clearing the flag hides nothing while showActions is still true; the buttons go once
  // both are off.
  const hideActions = () => {
    animateNextLayout();
    setAwaitsChoice(false);
  };
  return (
    <Animated.View style={[styles.box, style, motion.containerAnimatedStyle]}>
      <View style={styles.cards}>
        <Animated.View style={[styles.left, motion.cardShirt1AnimatedStyle]}>
          <Back shirt={CardShirts.Third} />
        </Animated.View>
        <View style={styles.middle}>
          <Back shirt={CardShirts.Second} />
        </View>
        <Animated.View style={[styles.right, motion.cardShirt3AnimatedStyle]}>
          <Back shirt={CardShirts.Fourth} />
        </Animated.View>
      </View>
      <LabelText
        size="small"
        text={strings.formatString(strings['card-game-user-invited-to-play-1'], name)}
        style={styles.text}
      />
      {hasActions && (
        <>
          <LabelText
            size="small"
            text={strings['card-game-user-invited-to-play-2']}
            style={styles.text}
          />
          <View style={styles.buttons}>
            <IconButton
              icon={images.closeIconBlack()}
              label="Decline the game"
              hitSlop={4}
              style={[styles.button, styles.decline]}
              iconStyle={styles.cross}
              onPress={unlessAccountHidden(() => stopCardGame(userId, hideActions, true))}
            />
            <IconButton
              icon={images.arrow()}
              label="Start the game"
              hitSlop={4}
              style={[styles.button, styles.accept]}
              iconStyle={styles.arrow}
              onPress={unlessAccountHidden(() => acceptCardGame(userId, hideActions))}
            />
          </View>
        </>
      )}
      <TouchableOpacity
        accessibilityLabel="Rules of the game"
        hitSlop={hitSlop}
        style={styles.info}
        onPress={showRules}
      >
        <Image source={images.infoIcon2()} style={styles.infoIcon} />
      </TouchableOpacity>
    </Animated.View>
  );
};

/**
 * Without a height the result is a square: sized(40) is 40 by 40 before scaling, sized(90, 116) a
 * card.
 */
const sized = (width: number, height = width) => ({
  width: scaleSize(width),
  height: scaleSize(height),
});

/**
 * Negative margins make the cards overlap: before scaling, the left one covers 32 to 122, the
 * middle one 76 to 171 and the right one 132 to 220. Changing a width or margin therefore shifts
 * the cards after it. The zIndex lifts the middle card over the right one, which is drawn later.
 */
const styles = createStyles({
  box: {
    width: invitationWidth,
    paddingTop: scaleSize(44),
    paddingBottom: scaleSize(16),
    borderRadius: bubbleRadius,
    backgroundColor: '$white',
  },
  cards: {flexDirection: 'row', marginBottom: scaleSize(35)},
  left: {...sized(90, 116), marginTop: scaleSize(6), marginLeft: scaleSize(32)},
  middle: {...sized(95, 122), marginLeft: scaleSize(-46), zIndex: 1},
  right: {...sized(88, 113), marginTop: scaleSize(10), marginLeft: scaleSize(-39)},
  back: {
    width: '100%',
    height: '100%',
    borderRadius: scaleSize(9),
    borderWidth: 1,
    borderColor: '$perfume',
  },
  text: {paddingHorizontal: scaleSize(16), textAlign: 'center'},
  buttons: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: scaleSize(8),
    marginTop: scaleSize(16),
  },
  button: {
    ...sized(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scaleSize(20),
  },
  decline: {backgroundColor: '$black'},
  accept: {borderWidth: 1, borderColor: '$black'},
  cross: {tintColor: appTheme.$white},
  arrow: sized(18),
  info: {position: 'absolute', top: scaleSize(12), right: scaleSize(12)},
  infoIcon: sized(24),
});
