import type {StyleProp, TextStyle} from 'react-native';
import {testIdProps} from '@/components/buttons/testIdProps';
import {Text} from '@/components/texts/Text';
import {createStyles, scaleSize} from '@/core/theme';
import {concatStringsWithSeparator} from '@/core/utilities/textFunctions';
import {useLegalPages} from '@/hooks/useLegalPages';
import {strings} from '@/resources/strings';

type TermsAndPrivacyTextProps = {
  /** The titles of the buttons that the sentence names. */
  targetButtonsTitles?: string[];
  /** Stands in the sentence as it is when there is no list. */
  targetButtonTitle?: string;
  style?: StyleProp<TextStyle>;
};

type ViewProps = TermsAndPrivacyTextProps & {
  onTermsPress: () => void;
  onPrivacyPolicyPress: () => void;
};

/** What the member agrees to with the buttons above. */
export const TermsAndPrivacyText = (props: TermsAndPrivacyTextProps) => {
  const {openTerms, openPrivacyPolicy} = useLegalPages();
  return (
    <TermsAndPrivacyTextView
      {...props}
      onTermsPress={openTerms}
      onPrivacyPolicyPress={openPrivacyPolicy}
    />
  );
};
TermsAndPrivacyText.displayName = 'components.terms-and-privacy-text';

const TermsAndPrivacyTextView = ({
  targetButtonsTitles,
  targetButtonTitle = '',
  style,
  onTermsPress,
  onPrivacyPolicyPress,
}: ViewProps) => {
  const named = targetButtonsTitles
    ? concatStringsWithSeparator(
        targetButtonsTitles,
        ',',
        strings['initial-screen-buttons-separator-phrase'],
        '«',
        '»',
      )
    : targetButtonTitle;
  const link = (title: string, onPress: () => void) => (
    <Text accessibilityRole="link" style={styles.link} onPress={onPress}>
      {title}
    </Text>
  );
  return (
    <Text style={[styles.sentence, style]} {...testIdProps('Terms and Privacy')}>
      {strings.formatString(
        strings['policy-prefix-format'],
        named,
        link(strings.terms, onTermsPress),
        link(strings['privacy-policy'], onPrivacyPolicyPress),
      )}
    </Text>
  );
};
TermsAndPrivacyTextView.displayName = 'components.terms-and-privacy-text.view';

const styles = createStyles({
  sentence: {
    marginTop: scaleSize(24),
    paddingHorizontal: scaleSize(16),
    fontFamily: '$brandFontFamily',
    fontSize: scaleSize(12),
    lineHeight: scaleSize(18),
    textAlign: 'center',
    color: '$infoTextColor',
  },
  link: {fontFamily: '$brandFontFamily', textDecorationLine: 'underline'},
});
