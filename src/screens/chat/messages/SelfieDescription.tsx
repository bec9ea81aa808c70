/*
 * Draws a banner with a picture, a title naming the member and a link that leads to the selfie
 * camera. Showing it is tracked, and so is going on to the camera. A press first passes the
 * hidden-account check, then the camera permission check, and `openCamera` is the callback handed
 * to the latter.
 */
import {memo, useEffect} from 'react';
import {Image, View} from 'react-native';
import {RedevuEvents} from '@/analytics';
import {TouchableOpacity} from '@/components/buttons';
import {LabelText} from '@/components/texts';
import {createStyles, hitSlop, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {useIsWhiteListing} from '@/hooks/member';
import {useIsAccountHidden} from '@/hooks/tags';
import {NavigationService} from '@/navigation/NavigationService';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {checkCameraPermission} from '@/services/mediaPicker/cameraPermissions';
import {trackToRedevu} from '../helpers/trackToRedevu';

type SelfieDescriptionProps = {
  userId: string;
  name?: string;
  isAIUser: boolean;
  isLastFreeMessage: boolean;
  safeModeEnabled: boolean;
};

/** Asks a member who has had no answer yet to send a selfie. */
export const SelfieDescription = memo(({name = 'them', ...chat}: SelfieDescriptionProps) => {
  // `chat` holds all the props but `name`, so that they can be handed on to the camera screen
  // together.
  const {userId, isAIUser} = chat;
  const isWhiteListing = useIsWhiteListing();
  const isAccountHidden = useIsAccountHidden();

  // Keyed by the user, so a mere re-render is not counted as another showing, while a change of
  // member is.
  useEffect(() => {
    trackToRedevu({event: RedevuEvents.BannerSendSelfieShown, userId});
  }, [userId]);

  const openCamera = () => {
    // `name` was taken out of `chat` for its default, so it has to be added again; an undefined
    // one arrives as "them".
    NavigationService.navigate('SelfieCamera', {...chat, name, selfieOnlyMode: true, front: true});
    trackToRedevu({event: RedevuEvents.BannerSendSelfieClickNext, userId});
  };
  // A member with a hidden account is sent to unhide it first, unless the chat is with an AI user.
  const onPress = () =>
    isAccountHidden && !isAIUser
      ? NavigationService.navigate('UnhideAccountModal')
      : checkCameraPermission(openCamera);

  return (
    <View style={styles.banner}>
      <Image
        source={
          isWhiteListing ? images.selfieDescriptionWhiteListing() : images.selfieDescription()
        }
        resizeMode="contain"
        style={styles.picture}
      />
      <LabelText text={strings.formatString(strings['selfie-description-title'], name)} />
      <TouchableOpacity hitSlop={hitSlop} style={styles.link} onPress={onPress}>
        <LabelText text={strings['selfie-description-button']} style={styles.linkText} />
        <Image source={images.arrow2()} style={styles.arrow} />
      </TouchableOpacity>
    </View>
  );
});

const styles = createStyles({
  banner: {alignItems: 'flex-start', gap: scaleSize(10), paddingTop: scaleSizeByHeight(16)},
  picture: {width: scaleSize(147), height: scaleSize(113)},
  link: {flexDirection: 'row', alignItems: 'center', gap: 5},
  linkText: {fontWeight: '600', textDecorationLine: 'underline'},
  arrow: {width: scaleSize(12), height: scaleSize(12)},
});
