import {useCallback, useEffect} from 'react';
import {Image, View} from 'react-native';
import {Redevu} from '@/analytics';
import {UserGender, WaitListTag} from '@/api/enumerations';
import {LabelText, TitleText} from '@/components/texts';
import {logFailure} from '@/core/guard';
import {Persistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {createStyles, deviceWidth, isLowScreen} from '@/core/theme';
import {useFocusEffect} from '@/hooks/navigation';
import {useSelector} from '@/hooks/useSelector';
import type {ScreenProps} from '@/navigation/types';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {context} from '@/stores/context';
import {overlayHeight, ScreenBottomOverlay} from '../kit/ScreenBottomOverlay';
import {textStyles} from '../kit/textStyles';
import {useIsInsideApp} from '../kit/useIsInsideApp';
import {WaitingListFrame} from '../kit/WaitingListFrame';
import {repeatStatusEvents} from './statusEvents';

/** A man who has seen the feed is told of his second review only once. */
const rememberShown = () =>
  Persistence.shared(PersistenceScopes.WaitingList)
    .storeAsync(PersistenceKeys.WaitingListInProgressSecondTimeDisplayed, true)
    .catch(logFailure('Storing that the second review was announced'));

/** How the second review stands. */
export const WaitingListRepeatStatusScreen = ({route}: ScreenProps<'WaitingListRepeatStatus'>) => {
  const isInProgress = route.params.status === WaitListTag.InProgress;
  const {show, pay, close} = repeatStatusEvents({isInProgress, isInsideApp: useIsInsideApp()});
  const isMan = useSelector(context.user.profile.selectors, 'gender') === UserGender.Male;
  const variant = isInProgress ? 'in-progress' : 'declined';

  useEffect(() => {
    if (isInProgress) {
      rememberShown();
    }
  }, [isInProgress]);
  useFocusEffect(
    useCallback(() => {
      Redevu.trackEvent(show);
    }, [show]),
  );

  return (
    <WaitingListFrame isInProgress={isInProgress} closeEvent={close}>
      <View style={textStyles.block}>
        <TitleText text={strings[`waiting-list-repeat-${variant}-title`]} />
        <LabelText
          text={strings[`waiting-list-repeat-${variant}-subtitle`]}
          style={textStyles.paragraph}
        />
      </View>
      <Image
        source={isMan ? images.waitListStatusMale() : images.waitListStatusFemale()}
        style={[styles.picture, isLowScreen && styles.lowPicture]}
      />
      <ScreenBottomOverlay premiumPressRedevuEvent={pay} />
    </WaitingListFrame>
  );
};

const styles = createStyles({
  picture: {width: deviceWidth, height: deviceWidth / 0.86},
  // The face stays above the offer's texts.
  lowPicture: {flexShrink: 1, marginBottom: overlayHeight * 0.6, resizeMode: 'contain'},
});
