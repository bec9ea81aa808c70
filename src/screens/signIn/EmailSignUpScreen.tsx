import {useEffect, useRef, useState} from 'react';
import {Image, type TextInput as PlatformInput, type ScrollView} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {Button} from '@/components/buttons/Button';
import {FormScreen} from '@/components/inputs/FormScreen';
import {TextInput} from '@/components/inputs/TextInput';
import {Entrance} from '@/components/motion/Entrance';
import {LabelText, TitleText} from '@/components/texts';
import {createStyles, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {withLayoutAnimation} from '@/core/utilities/withLayoutAnimation';
import {EndpointSwitcherButton} from '@/developer/EndpointSwitcherButton';
import {useIsCampusStudentByLocation} from '@/hooks/access';
import {useConfigValues} from '@/hooks/configValues';
import {useKeyboard} from '@/hooks/keyboard';
import {useIsWhiteListing} from '@/hooks/member';
import {useFocusEffect, useRouteParams} from '@/hooks/navigation';
import {useEffectEvent} from '@/hooks/useEffectEvent';
import {isIOS} from '@/platform/device';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {useEmailSignUp} from './useEmailSignUp';

/** The keyboard needs a moment before there is an end to scroll to. */
const SCROLL_DELAY = 150;

const ordinary = {
  title: strings['sign-up-screen-title'],
  subtitle: 'emailSignUpSubtitle',
  email: strings['sign-up-screen-email-input-placeholder'],
  password: strings['sign-up-screen-password-input-placeholder'],
};
const campus = {
  title: strings['sign-up-students-screen-title'],
  subtitle: 'emailSignUpStudentsSubtitle',
  email: strings['sign-up-screen-student-email-input-placeholder'],
  password: strings['sign-up-screen-student-password-input-placeholder'],
};

const trackScreen = () => Redevu.trackEventWithoutAuthLazy(RedevuEvents.LogginEmailShowpage);

/** The keyboard leaves no room for the picture. */
const usePictureShown = () => {
  const keyboardHeight = useKeyboard();
  const [isShown, setShown] = useState(true);
  useEffect(() => {
    if (isShown !== (keyboardHeight === 0)) {
      withLayoutAnimation(setShown)(keyboardHeight === 0);
    }
  }, [isShown, keyboardHeight]);
  return isShown;
};

export const EmailSignUpScreen = () => {
  const isStudent = useIsCampusStudentByLocation();
  const isWhiteListing = useIsWhiteListing();
  const texts = isStudent ? campus : ordinary;
  const {subtitle} = useConfigValues<{subtitle: string}>({subtitle: texts.subtitle});
  const {email: givenEmail} = useRouteParams<'Register'>();
  const {email, password, isRunning, submit} = useEmailSignUp();
  const isPictureShown = usePictureShown();
  const passwordInput = useRef<PlatformInput>(null);
  const form = useRef<ScrollView>(null);
  useFocusEffect(trackScreen);

  const fillIn = useEffectEvent(email.change);
  useEffect(() => {
    if (givenEmail) {
      fillIn(givenEmail);
      passwordInput.current?.focus();
    }
  }, [givenEmail]);

  const scrollToEnd = () => setTimeout(() => form.current?.scrollToEnd(), SCROLL_DELAY);
  const isFilled = email.value !== '' && password.value !== '';
  const picture = isWhiteListing ? images.emailSignUpImageWhiteListing : images.emailSignUpImage;
  return (
    <FormScreen
      ref={form}
      bottomGap={scaleSize(isPictureShown ? (isIOS ? 48 : 12) : 24)}
      picture={
        isPictureShown && (
          <Entrance from="right" style={styles.picture}>
            <Image
              source={picture()}
              style={isStudent ? styles.smallPicture : styles.largePicture}
            />
          </Entrance>
        )
      }
      footer={
        <>
          <Button
            title={isRunning ? undefined : strings.continue}
            accessibilityLabel={strings.continue}
            loading={isRunning}
            disabled={isRunning || !isFilled || email.hasError || password.hasError}
            onPress={isFilled ? submit : undefined}
          />
          <EndpointSwitcherButton />
        </>
      }
    >
      <TitleText text={texts.title} style={!subtitle && styles.loneTitle} />
      {Boolean(subtitle) && <LabelText text={subtitle} style={styles.subtitle} />}
      <TextInput
        {...email.input}
        autoFocus
        placeholder={texts.email}
        keyboardType="email-address"
        returnKeyType="next"
        submitBehavior="submit"
        style={styles.input}
        onFocus={scrollToEnd}
        onSubmitEditing={() => passwordInput.current?.focus()}
      />
      <TextInput
        {...password.input}
        ref={passwordInput}
        secureTextEntry
        placeholder={texts.password}
        frameStyle={styles.input}
        onFocus={scrollToEnd}
        onSubmitEditing={submit}
      />
    </FormScreen>
  );
};

const styles = createStyles({
  loneTitle: {marginBottom: scaleSize(24)},
  subtitle: {marginVertical: scaleSize(12)},
  input: {marginBottom: scaleSize(18)},
  picture: {alignSelf: 'flex-end'},
  largePicture: {
    width: scaleSizeByHeight(325),
    height: scaleSizeByHeight(270),
    resizeMode: 'contain',
  },
  smallPicture: {
    width: scaleSizeByHeight(240),
    height: scaleSizeByHeight(200),
    resizeMode: 'contain',
  },
});
