/*
 * Tells the member in the feed that their account is hidden, with an underlined link inside the
 * sentence that opens the modal for unhiding it. Gaining the focus reports the banner through a
 * tracker shared by its mounts.
 */
import {View} from 'react-native';
import {RedevuEvents} from '@/analytics';
import {LabelText, Text} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {useFocusEffect} from '@/hooks/navigation';
import {NavigationService} from '@/navigation/NavigationService';
import {AppRoutes} from '@/navigation/routes';
import {Resources} from '@/resources';
import {createShownTracker} from './createShownTracker';

/**
 * Kept outside the component so that the time of the last report survives a remount: a banner that
 * goes and returns within a second is reported once.
 */
const trackShown = createShownTracker();
/**
 * Defined here so that each render hands `useFocusEffect` the same function.
 */
const onFocus = () => trackShown(RedevuEvents.BannerAccountIsHiddenShowPage);

/**
 * The link is a `Text` within a `Text`, so it wraps with the words around it. JSX drops the line
 * breaks between the three parts, so any spaces around the link must be in the strings.
 */
export const BannerAccountHidden = () => {
  const {strings} = Resources;
  useFocusEffect(onFocus);
  return (
    <View style={styles.panel}>
      <LabelText text={strings['banner-account-hidden-title']} style={styles.title} />
      <Text style={styles.text}>
        {strings['banner-account-hidden-subtitle-1']}
        <Text
          role="button"
          style={styles.link}
          onPress={() => NavigationService.navigate(AppRoutes.UnhideAccountModal, {})}
        >
          {strings['banner-account-hidden-unhide']}
        </Text>
        {strings['banner-account-hidden-subtitle-2']}
      </Text>
    </View>
  );
};

const styles = createStyles({
  panel: {
    padding: scaleSize(16),
    gap: scaleSize(4),
    borderRadius: 14,
    backgroundColor: '$frenchLilacLight6',
  },
  title: {textAlign: 'center', fontWeight: '700'},
  text: {
    textAlign: 'center',
    fontFamily: '$brandFontFamily',
    fontSize: scaleSize(14),
    lineHeight: scaleSize(21),
    color: '$brandTextColor',
  },
  link: {textDecorationLine: 'underline'},
});
