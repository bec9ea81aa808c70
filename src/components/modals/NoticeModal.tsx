import {Image, type ImageSourcePropType, type StyleProp, type ViewStyle} from 'react-native';
import {Button} from '@/components/buttons';
import {LabelText, TitleText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {ModalScreenContainer} from './ModalScreenContainer';
import {buttonWidth} from './modalScreenStyles';

export type NoticeModalProps = {
  image: ImageSourcePropType;
  imageSize: {width: number; height: number};
  title: string;
  subtitle: string;
  buttonTitle: string;
  style?: StyleProp<ViewStyle>;
  buttonStyle?: StyleProp<ViewStyle>;
  onPress?: () => void;
  onClose?: () => void;
};

/** A centred modal of a picture, a title, a text and one button. */
export const NoticeModal = (props: NoticeModalProps) => (
  <ModalScreenContainer contentContainerStyle={props.style} onClose={props.onClose}>
    <Image source={props.image} style={props.imageSize} />
    <TitleText text={props.title} style={styles.title} />
    <LabelText size="small" text={props.subtitle} style={styles.subtitle} />
    <Button
      title={props.buttonTitle}
      style={[styles.button, props.buttonStyle]}
      onPress={props.onPress}
    />
  </ModalScreenContainer>
);

const styles = createStyles({
  title: {
    // The longest line needs a little of the panel's padding.
    alignSelf: 'stretch',
    marginHorizontal: scaleSize(-20),
    marginTop: scaleSize(24),
    fontSize: scaleSize(26),
    lineHeight: scaleSize(27),
    fontWeight: 'bold',
    textAlign: 'center',
  },
  subtitle: {marginTop: scaleSize(12), textAlign: 'center'},
  button: {width: buttonWidth, marginTop: scaleSize(24)},
});
