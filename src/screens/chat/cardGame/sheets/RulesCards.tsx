import {Image, type ImageSourcePropType, View} from 'react-native';
import {LabelText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {images} from '@/resources/images';
import {strings, type TextKey} from '@/resources/strings';

type Rule = {
  text: TextKey;
  tilt: number;
  picture?: ImageSourcePropType;
  star?: {source: ImageSourcePropType; tilt: number};
};

const RULES: Rule[] = [
  {
    text: 'card-game-rules-1',
    tilt: 7,
    picture: images.cardRule1(),
    star: {source: images.star1(), tilt: 0},
  },
  {
    text: 'card-game-rules-2',
    tilt: -4,
    picture: images.cardRule2(),
    star: {source: images.star2(), tilt: 0},
  },
  {text: 'card-game-rules-3', tilt: -9},
  {text: 'card-game-rules-4', tilt: 11},
  {
    text: 'card-game-rules-5',
    tilt: -3,
    picture: images.cardRule5(),
    star: {source: images.star2(), tilt: 62},
  },
];

const EXAMPLES = [
  {source: images.cardExample1(), tilt: -12},
  {source: images.cardExample2(), tilt: 6},
  {source: images.cardExample3(), tilt: -6},
  {source: images.cardExample4(), tilt: 7},
];

const turned = (degrees: number) => ({transform: [{rotate: `${degrees}deg`}]});

/** The five rules, left and right in turn, and some cards to show what is asked. */
export const RulesCards = () => (
  <View style={styles.rules}>
    {RULES.map(({text, tilt, picture, star}, place) => (
      <View
        key={text}
        style={[styles.row, place % 2 === 1 && styles.mirrored, !picture && styles.close]}
      >
        <View style={[styles.card, turned(tilt)]}>
          <LabelText size="small" text={strings[text]} />
        </View>
        {picture && (
          <View>
            <Image source={picture} style={styles.picture} />
            {star && <Image source={star.source} style={[styles.star, turned(star.tilt)]} />}
          </View>
        )}
      </View>
    ))}
    <View style={styles.examples}>
      {EXAMPLES.map(({source, tilt}) => (
        <Image key={tilt} source={source} style={[styles.example, turned(tilt)]} />
      ))}
    </View>
  </View>
);

const styles = createStyles({
  rules: {gap: scaleSize(14), marginTop: scaleSize(32)},
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: scaleSize(6),
  },
  mirrored: {flexDirection: 'row-reverse'},
  close: {marginVertical: scaleSize(-12)},
  card: {
    width: scaleSize(166),
    minHeight: scaleSize(129),
    justifyContent: 'center',
    padding: scaleSize(16),
    borderRadius: scaleSize(16),
    backgroundColor: '$frenchLilacLight',
  },
  picture: {width: scaleSize(110), height: scaleSize(104)},
  star: {
    position: 'absolute',
    bottom: scaleSize(-12),
    left: scaleSize(-14),
    width: scaleSize(28),
    height: scaleSize(28),
  },
  examples: {flexDirection: 'row', justifyContent: 'center', marginVertical: scaleSize(20)},
  example: {width: scaleSize(122), height: scaleSize(157), marginHorizontal: scaleSize(-28)},
});
