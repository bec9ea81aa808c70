import {memo} from 'react';
import {Image, View} from 'react-native';
import {LabelText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';

const PRIZES = [
  {name: 'cash', image: images.prizeBag, isGrand: false},
  {name: 'grand', image: images.prizeCup, isGrand: true},
  {name: 'gift-card', image: images.prizeEnvelope, isGrand: false},
] as const;

/** The prizes of the draw as a podium, the grand prize on its top step. */
export const Prizes = memo(({darkBackground = false}: {darkBackground?: boolean}) => (
  <View style={styles.podium}>
    {PRIZES.map(({name, image, isGrand}) => (
      <View
        key={name}
        style={[styles.arch, isGrand && styles.grandArch, darkBackground && styles.tintedArch]}
      >
        <Image source={image()} style={isGrand ? styles.grandPicture : styles.picture} />
        <View style={[styles.plate, darkBackground && styles.tintedPlate]}>
          <LabelText
            text={strings[`daily-drop-${name}-prize-1`]}
            style={isGrand && styles.grandAmount}
          />
          <LabelText text={strings[`daily-drop-${name}-prize-2`]} style={styles.kind} />
        </View>
      </View>
    ))}
  </View>
));

const OVERHANG = scaleSize(22);
const PLATE_RADIUS = scaleSize(14);

const arch = (width: number, height: number) => ({
  width: scaleSize(width),
  height: scaleSize(height),
  borderTopLeftRadius: scaleSize(width) / 2,
  borderTopRightRadius: scaleSize(width) / 2,
});

const styles = createStyles({
  podium: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'center',
    gap: scaleSize(6),
    paddingTop: OVERHANG,
  },
  arch: {
    ...arch(105, 122),
    alignItems: 'center',
    justifyContent: 'space-between',
    borderBottomLeftRadius: PLATE_RADIUS,
    borderBottomRightRadius: PLATE_RADIUS,
    backgroundColor: '$frenchLilacSuperLight',
  },
  grandArch: {...arch(121, 158), backgroundColor: '$perfume'},
  tintedArch: {backgroundColor: '$frenchLilacLight4'},
  picture: {width: scaleSize(78), height: scaleSize(84), marginTop: -OVERHANG},
  grandPicture: {width: scaleSize(104), height: scaleSize(110), marginTop: -OVERHANG},
  plate: {
    alignSelf: 'stretch',
    alignItems: 'center',
    paddingVertical: scaleSize(7),
    borderRadius: PLATE_RADIUS,
    backgroundColor: '$white',
  },
  tintedPlate: {backgroundColor: '$perfume'},
  grandAmount: {fontSize: scaleSize(26), lineHeight: scaleSize(34)},
  kind: {fontSize: scaleSize(10), lineHeight: scaleSize(16), textAlign: 'center'},
});
