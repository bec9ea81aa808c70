/*
 * Invites the member to take a new selfie and leads him to the public photos step after it. A
 * press first passes the camera permission check and then opens the upload screen, which gets the
 * success callback as a route parameter.
 */
import {Redevu, RedevuEvents} from '@/analytics';
import {useCameraPermissions} from '@/hooks/media/useCameraPermissions';
import {useScrollHandler} from '@/hooks/useScrollHandler';
import {AppRoutes} from '@/navigation/routes';
import type {ScreenProps} from '@/navigation/types';
import {strings} from '@/resources/strings';
import {VerifyPhotoContent} from '@/screens/verification/VerifyPhotoContent';
import {closeSelfieScreens} from '@/services/waitingList/closeSelfieScreens';
import {ButtonsWithContainer} from '../kit/ButtonsWithContainer';
import {ScrollingContent} from '../kit/ScrollingContent';
import {useMoveOn} from '../kit/useMoveOn';
import {useShowEvent} from '../kit/useShowEvent';
import {WaitingListFrame} from '../kit/WaitingListFrame';

/** The first step after a decline: a new selfie. */
export const VerifyPhotoAfterWLScreen = ({navigation}: ScreenProps<'VerifyPhotoAfterWL'>) => {
  useShowEvent(RedevuEvents.RegistrationWLDeclinedVerifyShowPage);
  const moveOn = useMoveOn();
  const scroll = useScrollHandler();
  const {checkPermissions} = useCameraPermissions();

  // Closes the selfie screens before it moves on, so that the next step is not opened from among
  // them.
  const onSuccess = () => {
    closeSelfieScreens();
    moveOn(AppRoutes.AddPublicPhotosAfterWL);
  };
  // Opening and tracking both sit in the permission callback, so a press that the check does not
  // let through leaves the member here and is not counted as a click.
  const takeSelfie = () =>
    checkPermissions(() => {
      navigation.navigate(AppRoutes.VerifyPhotoUpload, {onSuccess});
      Redevu.trackEvent(RedevuEvents.RegistrationWLDeclinedVerifyClickAddPhoto);
    });
  return (
    <WaitingListFrame>
      <ScrollingContent scroll={scroll}>
        <VerifyPhotoContent wlDeclined />
      </ScrollingContent>
      <ButtonsWithContainer
        buttonTitle={strings['photo-question-button-add']}
        containerStyle={scroll.buttonContainerAnimatedStyle}
        premiumPressRedevuEvent={RedevuEvents.RegistrationWLDeclinedVerifyClickPay}
        onButtonPress={takeSelfie}
      />
    </WaitingListFrame>
  );
};
