import type {StyleProp, TextStyle} from 'react-native';
import {testIdProps} from '@/components/buttons/testIdProps';
import {Text} from '@/components/texts/Text';
import {createStyles, scaleSize} from '@/core/theme';
import {concatStringsWithSeparator} from '@/core/utilities/textFunctions';
import {useConfigValues} from '@/hooks/configValues';
import {useNavigationActions} from '@/hooks/navigation';
import {AuthRoutes} from '@/navigation/routes';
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

type Links = {host: string; terms: string; policy: string};

const LINKS = {
  host: 'endpoints.web-host',
  terms: 'links.terms',
  policy: 'links.privacy-policy',
};

/** What the member agrees to with the buttons above. */
export const TermsAndPrivacyText = (props: TermsAndPrivacyTextProps) => {
  const {host, terms, policy} = useConfigValues<Links>(LINKS);
  const {navigate} = useNavigationActions();
  const open = (title: string, path?: string) => () =>
    navigate(AuthRoutes.Terms, {title, uri: host && path ? `${host}${path}` : ''});
  return (
    <TermsAndPrivacyTextView
      {...props}
      onTermsPress={open(strings.terms, terms)}
      onPrivacyPolicyPress={open(strings['privacy-policy'], policy)}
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
