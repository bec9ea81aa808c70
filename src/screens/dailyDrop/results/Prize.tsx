import {Image, type ImageSourcePropType, View} from 'react-native';
import {DailyDropBenefit} from '@/api/enumerations';
import {LabelText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';

type Look = {title: string; picture: () => ImageSourcePropType; width: number};

const PRIZES: Partial<Record<DailyDropBenefit, Look>> = {
  [DailyDropBenefit.FiveHundredUsd]: {title: '$500', picture: images.resultPrizeCup, width: 96},
  [DailyDropBenefit.OneHundredUsd]: {title: '$100', picture: images.resultPrizeBag, width: 96},
  [DailyDropBenefit.FiftyUsd]: {title: '$50', picture: images.resultPrizeEnvelope, width: 110},
  [DailyDropBenefit.TenUSDOnboard]: {title: '$10', picture: images.resultPrizeEnvelope, width: 110},
  [DailyDropBenefit.Voziz]: {title: '100 Voziz', picture: images.resultPrizeVoziz, width: 130},
};

/** What a winner's card shows; nothing for a prize that this version does not know. */
export const Prize = ({benefit}: {benefit?: DailyDropBenefit}) => {
  const prize = benefit && PRIZES[benefit];
  if (!prize) {
    return null;
  }
  const isVoziz = benefit === DailyDropBenefit.Voziz;
  return (
    <View style={styles.prize}>
      <Image
        source={prize.picture()}
        resizeMode="contain"
        style={[styles.picture, isVoziz && styles.vozizPicture, {width: scaleSize(prize.width)}]}
      />
      <LabelText text={prize.title} style={[styles.title, isVoziz && styles.vozizTitle]} />
      <LabelText text={strings['daily-drop-results-winner']} style={styles.winner} />
    </View>
  );
};

const styles = createStyles({
  prize: {flex: 1, alignItems: 'center', paddingTop: scaleSize(8)},
  picture: {height: scaleSize(87)},
  vozizPicture: {height: scaleSize(96)},
  title: {fontSize: scaleSize(54), lineHeight: scaleSize(72), fontWeight: '700'},
  vozizTitle: {fontSize: scaleSize(45), lineHeight: scaleSize(63)},
  winner: {fontWeight: '700'},
});
