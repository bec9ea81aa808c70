import {Image, View} from 'react-native';
import {Button} from '@/components/buttons';
import {FormScreen} from '@/components/inputs/FormScreen';
import {LabelText, TitleText} from '@/components/texts';
import {bottomInset, createStyles, deviceWidth, scaleSize} from '@/core/theme';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {useConfirmEmail} from './useConfirmEmail';

/** Has the member check the address before a prize or the welcome bonus is sent to it. */
export const DailyDropConfirmEmailScreen = () => {
  const {email, isConfirmed, isBusy, goOn, changeEmail} = useConfirmEmail();
  return (
    <FormScreen
      bottomGap={scaleSize(16) + bottomInset}
      footer={
        <View style={styles.buttons}>
          <Button
            title={strings[isConfirmed ? 'got-it' : 'daily-drop-confirm-email-confirm-button']}
            loading={isBusy}
            onPress={goOn}
          />
          {!isConfirmed && (
            <Button
              type="stroke"
              title={strings['daily-drop-confirm-email-change-button']}
              disabled={isBusy}
              onPress={changeEmail}
            />
          )}
        </View>
      }
    >
      {isConfirmed ? <SentNotice email={email} /> : <AddressCheck email={email} />}
    </FormScreen>
  );
};

const AddressCheck = ({email}: {email: string}) => (
  <View style={styles.texts}>
    <TitleText text={strings['daily-drop-confirm-email-title']} />
    <LabelText text={strings['daily-drop-confirm-email-subtitle-1']} />
    <View style={styles.band}>
      <Image source={images.emailBackground()} style={styles.bandPicture} />
      <LabelText text={email} style={styles.email} />
    </View>
    <LabelText text={strings['daily-drop-confirm-email-subtitle-2']} />
  </View>
);

const SentNotice = ({email}: {email: string}) => (
  <View style={styles.texts}>
    <TitleText text={strings['daily-drop-confirm-email-title-confirmed']} />
    <LabelText
      text={strings.formatString(strings['daily-drop-confirm-email-subtitle-confirmed-1'], email)}
    />
    <LabelText text={strings['daily-drop-confirm-email-subtitle-confirmed-2']} />
    <LabelText text={strings['daily-drop-confirm-email-subtitle-confirmed-3']} />
  </View>
);

const BAND_HEIGHT = deviceWidth / 4.99;

const styles = createStyles({
  texts: {gap: scaleSize(16)},
  band: {width: deviceWidth, minHeight: BAND_HEIGHT, alignSelf: 'center', justifyContent: 'center'},
  bandPicture: {position: 'absolute', width: deviceWidth, height: BAND_HEIGHT},
  email: {paddingHorizontal: scaleSize(40), fontWeight: '600', textAlign: 'center'},
  buttons: {gap: scaleSize(12), marginTop: scaleSize(16)},
});
