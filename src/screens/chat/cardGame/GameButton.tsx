/*
 * Draws the card game icon as a button and reports the press without passing the event on; its
 * size and margin come from the input's layout, so a change there reaches this button too.
 */
import {Image} from 'react-native';
import {TouchableOpacity} from '@/components/buttons';
import {createStyles, scaleSize} from '@/core/theme';
import {images} from '@/resources/images';
import {buttonSize, sidePadding} from '../input/inputLayout';

/** Stands in the send button's place while there is nothing to send. */
export const GameButton = ({onPress}: {onPress: () => void}) => (
  <TouchableOpacity accessibilityLabel="Card game" style={styles.button} onPress={() => onPress()}>
    <Image source={images.cardGameIconChatInput()} style={styles.icon} />
  </TouchableOpacity>
);

/**
 * In a row, flex-end keeps the button at the bottom when its neighbour grows taller.
 */
const styles = createStyles({
  button: {
    width: buttonSize,
    height: buttonSize,
    marginLeft: sidePadding,
    alignSelf: 'flex-end',
    alignItems: 'center',
    justifyContent: 'center',
  },
  icon: {width: scaleSize(34), height: scaleSize(27)},
});
