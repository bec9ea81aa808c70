import {StackActions} from '@react-navigation/native';
import {useEffect} from 'react';
import {Redevu, RedevuEvents} from '@/analytics';
import {BenefitCodeType, UserGender} from '@/api/enumerations';
import {UserPhoto} from '@/components/photos/UserPhoto';
import {finished} from '@/core/flux';
import {ignoreFailure} from '@/core/guard';
import {accountAvatarSize, createStyles, scaleSizeByHeight} from '@/core/theme';
import {PhotoTransformation} from '@/core/utilities/photoTransformations';
import {within} from '@/core/within';
import {useDisabledBackButton} from '@/hooks/focus';
import {useConfig, useCurrentUserId} from '@/hooks/member';
import {useAction} from '@/hooks/useAction';
import {useScreenEnd} from '@/hooks/useScreenEnd';
import {useStore} from '@/hooks/useStore';
import type {ScreenProps} from '@/navigation/types';
import {VectorAnimation} from '@/platform/vectorAnimation';
import {animations} from '@/resources/animations';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {context} from '@/stores/context';
import {ReviewPage} from './ReviewPage';

const USUAL_GIFT = 50;
/** The screen has no other way out, so a silent server must not hold it. */
const LONGEST_WAIT = 3000;

/** A gift before the prompt for a review, which follows whether the gift arrived or not. */
export const FreeVozizForReviewScreen = ({
  route,
  navigation,
}: ScreenProps<'FreeVozizForReview'>) => {
  const {benefitCode = BenefitCodeType.VozizForReview} = route.params ?? {};
  const userId = useCurrentUserId();
  const {name, gender, thumbnail, thumbnailBlurHash} = useStore(context.user.profile.store);
  const {vozizForReviewCount} = useConfig();
  const {isOpen} = useScreenEnd();
  useDisabledBackButton();
  useEffect(() => Redevu.trackEvent(RedevuEvents.ReviewGrabVozizShowPage), []);

  const {run: grab, isRunning} = useAction(async () => {
    Redevu.trackEvent(RedevuEvents.ReviewGrabVozizClickNext);
    const gift = finished(done => context.benefits.actions.applyBenefitCode(benefitCode, done));
    await within(LONGEST_WAIT, gift).catch(ignoreFailure);
    if (isOpen()) {
      // This very route, also when a popup has opened over it meanwhile.
      const place = {source: route.key, target: navigation.getState().key};
      navigation.dispatch({...StackActions.replace('WriteAReview'), ...place});
    }
  });

  return (
    <ReviewPage
      title={strings['free-voziz-for-review-title']}
      subtitle={strings.formatString(
        strings['free-voziz-for-review-subtitle'],
        name ?? '',
        vozizForReviewCount ?? USUAL_GIFT,
      )}
      buttonTitle={strings['free-voziz-for-review-button']}
      isBusy={isRunning}
      onPress={() => grab()}
    >
      <VectorAnimation source={animations.freeVoziz()} loop={false} style={styles.coins} />
      <UserPhoto
        userId={userId}
        basename={thumbnail}
        transformation={PhotoTransformation.DetectFace}
        size={accountAvatarSize}
        blurHash={thumbnailBlurHash}
        defaultSource={gender === UserGender.Male ? images.noAvatarMale() : images.noAvatarFemale()}
        style={styles.photo}
      />
    </ReviewPage>
  );
};

const PHOTO = scaleSizeByHeight(140);

const styles = createStyles({
  coins: {width: scaleSizeByHeight(300), height: scaleSizeByHeight(300)},
  photo: {position: 'absolute', width: PHOTO, height: PHOTO, borderRadius: PHOTO / 2},
});
