import type {ReactNode} from 'react';
import {Pressable, type StyleProp, type ViewStyle} from 'react-native';
import {Button} from '@/components/buttons';
import {listPause} from '@/components/pressPause/createPressPause';
import {Pausable} from '@/components/pressPause/Pausable';
import {createStyles, scaleSize} from '@/core/theme';
import {cardRadius} from '@/screens/memberRows/cardSizes';

type ChatCardProps = {
  buttonTitle: string;
  children: ReactNode;
  style: StyleProp<ViewStyle>;
  /** Gets the button's title when the press was on the button. */
  onPress: (buttonTitle?: string) => void;
};

/** A card with a button at its foot; the whole card does what the button does. */
export const ChatCard = ({buttonTitle, children, style, onPress}: ChatCardProps) => (
  <Pressable
    accessible={false}
    tabIndex={-1}
    style={[styles.card, style]}
    onPress={listPause.unlessOn(() => onPress())}
  >
    {children}
    <Pausable pause={listPause}>
      <Button
        title={buttonTitle}
        style={styles.button}
        titleStyle={styles.buttonTitle}
        textProps={{allowFontScaling: false}}
        onPress={() => onPress(buttonTitle)}
      />
    </Pausable>
  </Pressable>
);

const styles = createStyles({
  card: {
    justifyContent: 'space-between',
    borderRadius: cardRadius,
    backgroundColor: '$frenchLilacLight',
  },
  button: {height: scaleSize(34), paddingHorizontal: scaleSize(6)},
  buttonTitle: {fontSize: scaleSize(13)},
});
