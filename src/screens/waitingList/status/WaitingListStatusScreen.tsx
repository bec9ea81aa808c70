import {useCallback} from 'react';
import {Redevu} from '@/analytics';
import {WaitListTag} from '@/api/enumerations';
import {useIsWhiteListing} from '@/hooks/member';
import {useFocusEffect} from '@/hooks/navigation';
import type {ScreenProps} from '@/navigation/types';
import {images} from '@/resources/images';
import {useStepNumber} from '@/screens/questionnaire/useStepNumber';
import {
  RatingCollectorService,
  TriggerRatingCollectionPlace,
} from '@/services/rating/RatingCollectorService';
import {useIsInsideApp} from '../kit/useIsInsideApp';
import {WaitingListFrame} from '../kit/WaitingListFrame';
import {AlmostThere} from './AlmostThere';
import {ProfileIncomplete} from './ProfileIncomplete';
import {statusEvents} from './statusEvents';

/** How the first review stands: it is running, or the profile was declined. */
export const WaitingListStatusScreen = ({route}: ScreenProps<'WaitingListStatus'>) => {
  const isInProgress = route.params.status === WaitListTag.InProgress;
  const events = statusEvents({isInProgress, isInsideApp: useIsInsideApp()});
  const step = useStepNumber(route.name);
  const background = useIsWhiteListing()
    ? images.almostThereBackgroundWhiteListing
    : images.almostThereBackground;

  const {show} = events;
  useFocusEffect(
    useCallback(() => {
      Redevu.trackEventLazy(show, {step});
      RatingCollectorService.shared().triggerRateAppModalSoon(
        TriggerRatingCollectionPlace.WaitList,
      );
    }, [show, step]),
  );

  return (
    <WaitingListFrame
      isInProgress={isInProgress}
      closePosition="left"
      closeEvent={events.close}
      background={isInProgress ? background() : undefined}
    >
      {isInProgress ? <AlmostThere events={events} /> : <ProfileIncomplete events={events} />}
    </WaitingListFrame>
  );
};
