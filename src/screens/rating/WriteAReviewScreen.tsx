import {useEffect} from 'react';
import {Redevu, RedevuEvents} from '@/analytics';
import {Logger, LoggerMessages, LoggerServices} from '@/core/logging';
import {RatingAndReviewKeys} from '@/core/persistence';
import {createStyles, scaleSizeByHeight} from '@/core/theme';
import {useIdentifiesAsWoman} from '@/hooks/member';
import {useAction} from '@/hooks/useAction';
import {useStore} from '@/hooks/useStore';
import {VectorAnimation} from '@/platform/vectorAnimation';
import {animations} from '@/resources/animations';
import {strings} from '@/resources/strings';
import {rateApp} from '@/services/rating/rateApp';
import {ratingValues} from '@/services/rating/ratingValues';
import {context} from '@/stores/context';
import {ReviewPage} from './ReviewPage';

/** Whoever has pressed once is never prompted again, even when the store did not open. */
const writeReview = async () => {
  Redevu.trackEvent(RedevuEvents.WriteReviewClickNext);
  const values = ratingValues();
  const report = await rateApp({preferInApp: false});
  Logger.shared().log({
    service: LoggerServices.RatingCollectorFullScreen,
    message: LoggerMessages.RateAppFullScreenCalled,
    payload: report,
  });
  await values.storeAsync(RatingAndReviewKeys.ReviewButtonPressed, true);
};

export const WriteAReviewScreen = () => {
  const name = useStore(context.user.profile.store, profile => profile.name);
  const isWoman = useIdentifiesAsWoman();
  const {run: write, isRunning} = useAction(writeReview);
  useEffect(() => Redevu.trackEvent(RedevuEvents.WriteReviewShowPage), []);

  return (
    <ReviewPage
      title={strings['write-a-review-title']}
      subtitle={strings.formatString(strings['write-a-review-subtitle'], name ?? '')}
      buttonTitle={strings['write-a-review-button']}
      isBusy={isRunning}
      onPress={() => write()}
    >
      <VectorAnimation
        source={isWoman ? animations.writeAReviewFem() : animations.writeAReviewMal()}
        loop={false}
        style={styles.animation}
      />
    </ReviewPage>
  );
};

const styles = createStyles({
  animation: {width: scaleSizeByHeight(327), maxWidth: '100%', height: scaleSizeByHeight(300)},
});
