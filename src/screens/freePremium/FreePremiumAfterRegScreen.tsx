/*
 * Draws a full-screen premium offer whose texts and two buttons all depend on one route flag. With
 * `goToFeed` set, both buttons lead to the feed; without it, the main button starts sharing an
 * invite link and the close button closes the screen. The same flag, inverted, goes to the
 * back-button hook and decides whether the page view is tracked.
 */
import {Image, View} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {Button} from '@/components/buttons';
import {HeaderCloseButton} from '@/components/buttons/HeaderCloseButton';
import {closeScreen} from '@/components/modals/closeScreen';
import {LabelText, TitleText} from '@/components/texts';
import {
  appTheme,
  bottomInset,
  createStyles,
  deviceHeight,
  deviceWidth,
  scaleSize,
  scaleSizeByHeight,
  topInset,
} from '@/core/theme';
import {useDisabledBackButton} from '@/hooks/focus';
import {useAction} from '@/hooks/useAction';
import {useOnFocus} from '@/hooks/useOnFocus';
import {goToFeed} from '@/navigation/goToFeed';
import {shareInviteStudentLink} from '@/navigation/links/shareInviteStudentLink';
import type {ScreenProps} from '@/navigation/types';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';

const inviteFriends = () => {
  // Sharing starts before the click is tracked, and its result is returned so that `useAction`
  // receives it.
  const sharing = shareInviteStudentLink();
  Redevu.trackEvent(RedevuEvents.FreePremiumInviteFriendsClickNext);
  return sharing;
};

/** Premium as a gift: a student is asked to invite friends, a member who stays is led to the feed. */
export const FreePremiumAfterRegScreen = ({
  route,
  navigation,
}: ScreenProps<'FreePremiumAfterReg'>) => {
  // The parameter is renamed because `goToFeed` is also the imported function that the buttons
  // call. Without params the screen takes the invite variant.
  const {goToFeed: leadsToFeed = false, onComplete} = route.params ?? {};
  const {run: invite} = useAction(inviteFriends);

  useDisabledBackButton(!leadsToFeed);
  useOnFocus(() => {
    if (!leadsToFeed) {
      Redevu.trackEvent(RedevuEvents.FreePremiumInviteFriendsShowPage);
    }
    // Handed back to the focus hook, not called here; it is undefined when the route gives none.
    return onComplete;
  });

  return (
    <View style={styles.screen}>
      <Image source={images.freePremiumAfterRegBackground()} style={styles.picture} />
      <Image source={images.freePremiumAfterRegBackground2()} style={styles.shade} />
      <HeaderCloseButton
        position="right"
        tintColor={appTheme.$white}
        onClosePress={() => (leadsToFeed ? goToFeed() : closeScreen(navigation))}
      />
      <View style={styles.words}>
        <TitleText text={strings['free-premium-after-reg-title']} style={styles.text} />
        <LabelText
          text={strings[`free-premium-after-reg-subtitle${leadsToFeed ? '-2' : ''}`]}
          style={styles.text}
        />
        <Button
          title={strings[`free-premium-after-reg-button${leadsToFeed ? '-lets-go' : ''}`]}
          style={styles.button}
          titleStyle={styles.buttonTitle}
          onPress={() => (leadsToFeed ? goToFeed() : invite())}
        />
      </View>
    </View>
  );
};

/**
 * The picture keeps the proportions of 375 by 812 at any width. On a screen of 375 by 667, `top`
 * is 0.8 * (667 - 764) = -77.6; at that width it is 0 from a height of 764 on.
 */
const styles = createStyles({
  screen: {flex: 1, paddingTop: topInset, overflow: 'hidden', backgroundColor: '$black'},
  picture: {
    position: 'absolute',
    // On a lower screen it moves up: the word on it would lie behind the title.
    top: Math.min(0, 0.8 * (deviceHeight - (deviceWidth * 764) / 375)),
    width: deviceWidth,
    height: (deviceWidth * 812) / 375,
  },
  shade: {position: 'absolute', bottom: 0, width: deviceWidth, height: deviceWidth / 0.98},
  words: {
    gap: scaleSizeByHeight(12),
    marginTop: 'auto',
    paddingBottom: bottomInset + scaleSizeByHeight(24),
    paddingHorizontal: scaleSize(24),
  },
  text: {textAlign: 'center', color: '$white'},
  button: {marginTop: scaleSizeByHeight(12), backgroundColor: '$frenchLilacLight'},
  buttonTitle: {color: '$black'},
});
