import {Image, View} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {Button} from '@/components/buttons';
import {HeaderCloseButton} from '@/components/buttons/HeaderCloseButton';
import {closeScreen} from '@/components/modals/closeScreen';
import {LabelText, TitleText} from '@/components/texts';
import {bottomInset, createStyles, deviceWidth, scaleSize, topInset} from '@/core/theme';
import {useAction} from '@/hooks/useAction';
import {useOnFocus} from '@/hooks/useOnFocus';
import type {ScreenProps} from '@/navigation/types';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {claimFreeWeek} from './claimFreeWeek';

/** A week of premium for a member who is about to delete the account. */
export const FreePremiumBeforeDeleteScreen = ({
  navigation,
}: ScreenProps<'FreePremiumBeforeDelete'>) => {
  const {run: grab, isRunning} = useAction(
    async () => {
      Redevu.trackEvent(RedevuEvents.BannerFreePremiumClickNext);
      await claimFreeWeek();
      if (navigation.isFocused()) {
        navigation.navigate('FreePremiumAfterReg', {goToFeed: true});
      }
    },
    () => showSomethingWentWrongAlert(),
  );
  useOnFocus(() => Redevu.trackEvent(RedevuEvents.BannerFreePremiumShowPage, {value: '7d'}));

  const close = () =>
    closeScreen(navigation, () => Redevu.trackEvent(RedevuEvents.BannerFreePremiumClickBack));
  const decline = () => {
    navigation.navigate('DeleteAccountOptions');
    Redevu.trackEvent(RedevuEvents.BannerFreePremiumClickCancel);
  };

  return (
    <View style={styles.screen}>
      <HeaderCloseButton position="right" onClosePress={close} />
      <View style={styles.pictures}>
        <Image source={images.freePremiumBeforeDeleteBackground()} style={styles.people} />
        <Image source={images.vipPass()} resizeMode="contain" style={styles.pass} />
      </View>
      <View style={styles.offer}>
        <TitleText text={strings['free-before-delete-title']} style={styles.title} />
        <LabelText text={strings['free-before-delete-subtitle']} style={styles.subtitle} />
        <Button
          title={strings['free-before-delete-button-grab']}
          loading={isRunning}
          onPress={() => grab()}
        />
        <Button
          type="stroke"
          title={strings['free-before-delete-button-cancel']}
          onPress={decline}
        />
      </View>
    </View>
  );
};

/** The picture is 375 × 520; the texts begin in the white below its people, at 300. */
const DRAWN = deviceWidth / 375;

const styles = createStyles({
  screen: {flex: 1, paddingTop: topInset, overflow: 'hidden', backgroundColor: '$white'},
  pictures: {flex: 1, alignItems: 'center', paddingBottom: 146 * DRAWN},
  people: {position: 'absolute', bottom: -220 * DRAWN, width: deviceWidth, height: 520 * DRAWN},
  pass: {flex: 1, width: scaleSize(270), maxHeight: scaleSize(190)},
  offer: {
    gap: scaleSize(10),
    paddingHorizontal: scaleSize(24),
    paddingBottom: bottomInset + scaleSize(16),
  },
  title: {lineHeight: scaleSize(36), textAlign: 'center'},
  subtitle: {marginBottom: scaleSize(6), textAlign: 'center'},
});
