import {useNavigation} from '@react-navigation/native';
import {Image, type ImageSourcePropType} from 'react-native';
import {Button} from '@/components/buttons';
import {buttonWidth, ModalScreenContainer} from '@/components/modals';
import {closeScreen} from '@/components/modals/closeScreen';
import {LabelText, TitleText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {openSystemSettings} from '@/platform/systemSettings';

type PermissionRequestProps = {
  image: ImageSourcePropType;
  imageSize: {width: number; height: number};
  title: string;
  subtitle: string;
  buttonTitle: string;
  onPress?: () => void;
  onClose?: () => void;
};

/** Says why a refused permission is needed and leads to the settings where it can be granted. */
export const PermissionRequest = ({
  image,
  imageSize,
  title,
  subtitle,
  buttonTitle,
  onPress,
  onClose,
}: PermissionRequestProps) => {
  const navigation = useNavigation();
  const openSettings = () => {
    const goBack = () => closeScreen(navigation);
    openSystemSettings().then(goBack, goBack);
    onPress?.();
  };
  return (
    <ModalScreenContainer onClose={onClose}>
      <Image source={image} style={imageSize} />
      <TitleText text={title} style={styles.title} />
      <LabelText size="small" text={subtitle} style={styles.subtitle} />
      <Button title={buttonTitle} style={styles.button} onPress={openSettings} />
    </ModalScreenContainer>
  );
};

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
