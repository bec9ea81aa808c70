/*
 * Draws a question card as a tilted underlay with a still face or a pair of turning sides on top.
 * The caller owns the open state: a press only calls onPress, and the flip starts from an effect
 * once isCardOpened comes back true. The same change puts the question on the face and removes the
 * press area. Nothing here turns a card face down again.
 */
import {type ReactNode, useEffect, useState} from 'react';
import {Image, Pressable, View} from 'react-native';
import Animated from 'react-native-reanimated';
import {Text} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {useEffectEvent} from '@/hooks/useEffectEvent';
import type {selectCardGameShirt} from '../../helpers/cardShirts';
import {cardStyles, underlayRotation} from '../cardStyles';
import {useCardAnimation} from './useCardAnimation';

type GameCardProps = {
  question: string;
  shirt: ReturnType<typeof selectCardGameShirt>;
  isCardOpened: boolean;
  disabled: boolean;
  /** Lies on the face. */
  badge: ReactNode;
  onPress: () => void;
};

const FONT_SIZE = scaleSize(18);
const LINE_HEIGHT = scaleSize(22);
/** Questions with more characters run into "Your Turn!" at the usual size. */
const LONGEST = 90;
/** So many characters keep well clear of it. The others are set smaller, to cover the same area. */
const ROOM = 75;

/**
 * The area of a text grows with the square of its font size, hence the root. For 120 characters
 * the scale is sqrt(75 / 120), about 0.79, which makes 18 over 22 about 14.2 over 17.4 before
 * scaling. Up to 90 characters the result is false, which a style array ignores, so the scale
 * worked out for an empty question is never used.
 */
const typeFor = ({length}: string) => {
  const scale = Math.sqrt(ROOM / length);
  return length > LONGEST && {fontSize: FONT_SIZE * scale, lineHeight: LINE_HEIGHT * scale};
};

/**
 * System font scaling is off, because enlarged text would undo the fit worked out by typeFor.
 */
const Face = ({question, shirt, badge}: GameCardProps) => (
  <>
    <Text
      allowFontScaling={false}
      style={[styles.question, typeFor(question), {color: shirt.textColor}]}
    >
      {question}
    </Text>
    {badge}
  </>
);

const FlippingCard = (props: GameCardProps) => {
  // The face stays empty until isCardOpened is true, so a closed card does not have its question
  // in the view tree.
  const {shirt, isCardOpened, disabled, onPress} = props;
  const colour = {backgroundColor: shirt.backgroundColor};
  const {cardFrontAnimationStyle, cardBackAnimationStyle, animateCard} = useCardAnimation();
  // Keeps animateCard out of the effect's dependencies, so a new function from a later render
  // can't start the flip again. On mount the effect does nothing, as this component is chosen for
  // cards that begin closed.
  const flip = useEffectEvent(animateCard);
  useEffect(() => {
    if (isCardOpened) {
      flip();
    }
  }, [isCardOpened]);

  return (
    // A view of their own, or on iOS the turning sides would cut through the underlay.
    <View collapsable={false} style={cardStyles.size}>
      <Animated.View style={[cardStyles.layer, styles.face, colour, cardFrontAnimationStyle]}>
        {isCardOpened && <Face {...props} />}
      </Animated.View>
      <Animated.View
        pointerEvents="none"
        style={[cardStyles.layer, styles.back, colour, cardBackAnimationStyle]}
      >
        <Image source={shirt.image} resizeMode="contain" style={cardStyles.size} />
      </Animated.View>
      {!isCardOpened && (
        <Pressable
          role="button"
          aria-label="Flip the card"
          disabled={disabled}
          style={cardStyles.layer}
          onPress={onPress}
        />
      )}
    </View>
  );
};

/** A question card. One that is open from the beginning is a still picture. */
export const GameCard = (props: GameCardProps) => {
  const {shirt, isCardOpened} = props;
  // Fixed at the first render. If it followed isCardOpened, opening a card would swap FlippingCard
  // for the still view and cut the turn short.
  const [isStill] = useState(isCardOpened);
  return (
    <View style={[cardStyles.size, styles.card]}>
      <View
        style={[
          cardStyles.layer,
          styles.underlay,
          {backgroundColor: shirt.underlayBackgroundColor},
        ]}
      />
      {isStill ? (
        <View style={[cardStyles.layer, styles.face, {backgroundColor: shirt.backgroundColor}]}>
          <Face {...props} />
        </View>
      ) : (
        <FlippingCard {...props} />
      )}
    </View>
  );
};

/**
 * The back is drawn after the face and covers it while closed. Its hidden backface makes it vanish
 * once it has turned away, which uncovers the face.
 */
const styles = createStyles({
  card: {alignSelf: 'center'},
  underlay: {transform: [{rotate: `${underlayRotation}deg`}]},
  face: {justifyContent: 'center'},
  back: {overflow: 'hidden', backfaceVisibility: 'hidden'},
  question: {
    paddingHorizontal: scaleSize(14),
    fontFamily: '$brandFontFamily',
    fontSize: FONT_SIZE,
    lineHeight: LINE_HEIGHT,
    fontWeight: '700',
    textAlign: 'center',
    userSelect: 'none',
  },
});
