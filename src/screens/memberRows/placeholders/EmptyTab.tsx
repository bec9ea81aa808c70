import {Image, type ImageSourcePropType, View} from 'react-native';
import {Button} from '@/components/buttons';
import {LabelText} from '@/components/texts';
import {createStyles, HEADER_HEIGHT_WITH_INSET, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {tabBarHeightWithOffset} from '@/navigation/home/tabBarStyles';

type EmptyTabProps = {
  picture: ImageSourcePropType;
  /** Before scaling by the screen's height. */
  pictureBox: {width: number; height: number; above: number; below: number};
  text: string;
  button: string;
  onPress: () => void;
};

/** Fills a tab whose list has no rows, between its header and the tab bar. */
export const EmptyTab = ({picture, pictureBox, text, button, onPress}: EmptyTabProps) => {
  const box = {
    width: scaleSizeByHeight(pictureBox.width),
    height: scaleSizeByHeight(pictureBox.height),
    marginTop: scaleSizeByHeight(pictureBox.above),
    marginBottom: scaleSizeByHeight(pictureBox.below),
  };
  return (
    <View style={styles.screen}>
      <Image source={picture} resizeMode="contain" style={[styles.picture, box]} />
      <LabelText text={text} style={styles.text} />
      <Button title={button} onPress={onPress} />
    </View>
  );
};

const styles = createStyles({
  screen: {
    flex: 1,
    alignItems: 'center',
    paddingTop: HEADER_HEIGHT_WITH_INSET,
    paddingBottom: tabBarHeightWithOffset + scaleSize(8),
    paddingHorizontal: scaleSize(32),
  },
  // On a low screen the picture gives way, or the button would lie under the tab bar.
  picture: {flexShrink: 1},
  text: {textAlign: 'center', marginBottom: scaleSizeByHeight(24)},
});
