import {Image, View} from 'react-native';
import {LabelText, TitleText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';

export const TopContent = ({name = ''}: {name?: string}) => (
  <View>
    <Image source={images.star1()} style={styles.star1} />
    <Image source={images.star2()} style={styles.star2} />
    <Image source={images.cardRulesMain()} style={styles.picture} />
    <TitleText
      size="small"
      text={strings.formatString(strings['card-game-rules-title'], name)}
      style={styles.title}
    />
    <LabelText size="small" text={strings['card-game-rules-subtitle-1']} style={styles.subtitle} />
    <LabelText size="small" text={strings['card-game-rules-subtitle-2']} style={styles.subtitle} />
  </View>
);

const star = (size: number, top: number) =>
  ({
    position: 'absolute',
    top: scaleSize(top),
    width: scaleSize(size),
    height: scaleSize(size),
  }) as const;

const styles = createStyles({
  star1: {...star(44, 40), left: 0, transform: [{rotate: '90deg'}]},
  star2: {...star(36, 170), right: scaleSize(6)},
  picture: {alignSelf: 'center', width: scaleSize(209), height: scaleSize(243)},
  title: {textAlign: 'center'},
  subtitle: {marginTop: scaleSize(8), textAlign: 'center'},
});
