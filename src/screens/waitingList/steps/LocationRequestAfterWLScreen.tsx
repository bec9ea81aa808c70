/*
 * Shows the location request and hands the press to useAllowLocation, whose callback opens the
 * relationship question. The screen itself does not look at the permission.
 */
import {Redevu, RedevuEvents} from '@/analytics';
import {LocationRequestContent} from '@/components/requests/LocationRequestContent';
import {useAllowLocation} from '@/hooks/useAllowLocation';
import {AppRoutes} from '@/navigation/routes';
import {strings} from '@/resources/strings';
import {ButtonsWithContainer} from '../kit/ButtonsWithContainer';
import {useMoveOn} from '../kit/useMoveOn';
import {useShowEvent} from '../kit/useShowEvent';
import {WaitingListFrame} from '../kit/WaitingListFrame';

/** The third step after a decline. It leads to the settings, and on without the permission too. */
export const LocationRequestAfterWLScreen = () => {
  useShowEvent(RedevuEvents.RegistrationWLDeclinedAllowLocationShowPage);
  const moveOn = useMoveOn();
  // Both steps wait inside the callback, so a press that does not come through to it neither moves
  // the member on nor is tracked as a click.
  const allow = useAllowLocation(() => {
    moveOn(AppRoutes.RelationshipQuestionAfterWL);
    Redevu.trackEvent(RedevuEvents.RegistrationWLDeclinedAllowLocationClickAllow);
  });
  return (
    <WaitingListFrame>
      <LocationRequestContent />
      <ButtonsWithContainer
        buttonTitle={strings['location-request-modal-button']}
        premiumPressRedevuEvent={RedevuEvents.RegistrationWLDeclinedAllowLocationClickPay}
        onButtonPress={allow}
      />
    </WaitingListFrame>
  );
};
