/*
 * Shows a promo code's benefit as one sentence over a full-size picture, with a single button to
 * go on. The number of days and the event name come from the benefits store, not from the route.
 * Showing the page and pressing the button are tracked separately, and the press also closes the
 * screen.
 */
import {Image, View} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {Button} from '@/components/buttons';
import {closeScreen} from '@/components/modals/closeScreen';
import {LabelText, TitleText} from '@/components/texts';
import {bottomInset, createStyles, scaleSize, scaleSizeByHeight, topInset} from '@/core/theme';
import {useOnFocus} from '@/hooks/useOnFocus';
import {useSelector} from '@/hooks/useSelector';
import type {ScreenProps} from '@/navigation/types';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {context} from '@/stores/context';

/** Tells a new member how many days of premium their promo code has given. */
export const FreePremiumScreen = ({navigation}: ScreenProps<'FreePremium'>) => {
  // The default covers undefined but not null: without `subTtlDays` the sentence speaks of 0 days.
  const {subTtlDays = 0, eventName} = useSelector(context.benefits.selectors, 'promoCodeData');
  // Only exactly 1 takes the singular string; 0 and 7 both take `-days`. The default event name
  // steps in for null or undefined, while an empty name is kept as it is.
  const text = strings.formatString(
    strings[subTtlDays === 1 ? 'free-premium-subtitle-day' : 'free-premium-subtitle-days'],
    subTtlDays,
    eventName ?? strings['free-premium-default-event-name'],
  );

  useOnFocus(() => Redevu.trackEvent(RedevuEvents.FreePremiumShowPage));
  const goOn = () => {
    Redevu.trackEvent(RedevuEvents.FreePremiumClickNext);
    closeScreen(navigation);
  };

  return (
    <View style={styles.screen}>
      <Image source={images.freePremiumBackground()} resizeMode="cover" style={styles.picture} />
      <View style={styles.content}>
        <TitleText text={strings['free-premium-title']} style={styles.centred} />
        <LabelText text={text} style={styles.centred} />
        <Button title={strings['free-premium-button']} style={styles.button} onPress={goOn} />
      </View>
    </View>
  );
};

const styles = createStyles({
  screen: {flex: 1, backgroundColor: '$white'},
  picture: {position: 'absolute', width: '100%', height: '100%'},
  content: {
    flex: 1,
    gap: scaleSizeByHeight(12),
    paddingTop: topInset + scaleSizeByHeight(40),
    paddingBottom: bottomInset + scaleSizeByHeight(24),
    paddingHorizontal: scaleSize(24),
  },
  centred: {textAlign: 'center'},
  button: {marginTop: 'auto'},
});
