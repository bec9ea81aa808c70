/*
 * Puts the links to the terms and the privacy policy side by side, opened through `useLegalPages`.
 * On Android a word with a space on each side joins them into running text; elsewhere a margin
 * after the first link parts them.
 */
import {type StyleProp, View, type ViewStyle} from 'react-native';
import {LabelText, LinkButton} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {useLegalPages} from '@/hooks/useLegalPages';
import {isAndroid} from '@/platform/device';
import {strings} from '@/resources/strings';

/** The links under a button that buys. On Android they end the sentence about the renewal. */
export const TermAndPrivacy = ({style}: {style?: StyleProp<ViewStyle>}) => {
  const {openTerms, openPrivacyPolicy} = useLegalPages();
  // The caller's `style` comes last, so it can override the row's own.
  return (
    <View style={[styles.row, style]}>
      <LinkButton
        title={strings['memberships-screen-terms-agreement-terms-link-text']}
        style={!isAndroid && styles.firstLink}
        onPress={openTerms}
      />
      {isAndroid && <LabelText size="small" text={` ${strings.and} `} />}
      <LinkButton
        title={strings['memberships-screen-terms-agreement-policy-link-text']}
        onPress={openPrivacyPolicy}
      />
    </View>
  );
};

const styles = createStyles({
  row: {flexDirection: 'row', justifyContent: 'center'},
  firstLink: {marginRight: scaleSize(16)},
});
