/*
 * Draws the turn label and a cross over the card that contains it, both in the caller's tint. They
 * are positioned absolutely inside a fragment, so the parent has to be the card's own box. If
 * unlessAccountHidden lets the press through, the cross opens the actions sheet and then tells the
 * caller.
 */
import {Image} from 'react-native';
import {TouchableOpacity} from '@/components/buttons';
import {Text} from '@/components/texts';
import {createStyles, hitSlop12, scaleSize} from '@/core/theme';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {unlessAccountHidden} from '@/screens/cardActions/unlessAccountHidden';
import {cardGameActionsSheetHandler} from '@/services/cardGame/cardGameState';

type TurnBadgeProps = {tintColor: string; onActionsOpened: () => void};

/** "Your Turn!" at the top of a card, with the cross that offers to skip or to stop. */
export const TurnBadge = ({tintColor, onActionsOpened}: TurnBadgeProps) => (
  <>
    <Text allowFontScaling={false} style={[styles.label, {color: tintColor}]}>
      {strings['card-game-card-your-turn']}
    </Text>
    <TouchableOpacity
      accessibilityLabel="Skip or stop"
      hitSlop={hitSlop12}
      style={styles.button}
      onPress={unlessAccountHidden(() => {
        // The handler is shared, so no card keeps an open state for the sheet. What differs
        // between cards is left to onActionsOpened.
        cardGameActionsSheetHandler.setOpened(true);
        onActionsOpened();
      })}
    >
      <Image source={images.closeIconBlack()} tintColor={tintColor} style={styles.cross} />
    </TouchableOpacity>
  </>
);

/**
 * The label takes no touches, so that a press on it reaches the card beneath.
 */
const styles = createStyles({
  label: {
    position: 'absolute',
    top: scaleSize(14),
    alignSelf: 'center',
    fontFamily: '$brandFontFamily',
    fontSize: scaleSize(13),
    lineHeight: scaleSize(15),
    fontWeight: '400',
    pointerEvents: 'none',
  },
  button: {position: 'absolute', top: scaleSize(13), right: scaleSize(15)},
  cross: {width: scaleSize(14), height: scaleSize(14)},
});
