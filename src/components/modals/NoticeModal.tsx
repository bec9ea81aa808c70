import type {ReactNode} from 'react';
import {Image, type ImageSourcePropType, type StyleProp, type ViewStyle} from 'react-native';
import {Button} from '@/components/buttons';
import {LabelText, TitleText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {ModalScreenContainer} from './ModalScreenContainer';
import {buttonWidth} from './modalScreenStyles';

export type NoticeModalProps = {
  image?: ImageSourcePropType;
  imageSize?: {width: number; height: number};
  /** In place of `image`, where one picture is not enough. */
  picture?: ReactNode;
  title: string;
  /** One text, or several paragraphs. */
  subtitle: string | string[];
  buttonTitle: string;
  isBlack?: boolean;
  /** The button shows a spinner and takes no press. */
  isBusy?: boolean;
  style?: StyleProp<ViewStyle>;
  buttonStyle?: StyleProp<ViewStyle>;
  /** What stands below the button. */
  children?: ReactNode;
  onPress?: () => void;
  onClose?: () => void;
};

/** A centred modal of a picture, a title, a text and one button. */
export const NoticeModal = ({isBlack, isBusy, ...props}: NoticeModalProps) => (
  <ModalScreenContainer
    isBlack={isBlack}
    contentContainerStyle={props.style}
    onClose={props.onClose}
  >
    {props.picture ??
      (props.image && <Image source={props.image} resizeMode="contain" style={props.imageSize} />)}
    <TitleText text={props.title} style={[styles.title, isBlack && styles.whiteText]} />
    {[props.subtitle].flat().map((paragraph, place) => (
      <LabelText
        key={place}
        size="small"
        text={paragraph}
        style={[styles.subtitle, isBlack && styles.whiteText]}
      />
    ))}
    <Button
      title={isBusy ? '' : props.buttonTitle}
      accessibilityLabel={props.buttonTitle}
      loading={isBusy}
      disabled={isBusy}
      style={[styles.button, isBlack && styles.lilacButton, props.buttonStyle]}
      titleStyle={isBlack && styles.blackText}
      onPress={props.onPress}
    />
    {props.children}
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
  lilacButton: {backgroundColor: '$frenchLilacLight'},
  whiteText: {color: '$white'},
  blackText: {color: '$black'},
});
