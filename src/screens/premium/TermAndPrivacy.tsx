import {type StyleProp, View, type ViewStyle} from 'react-native';
import {LabelText, LinkButton} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {useConfigValues} from '@/hooks/configValues';
import {useNavigationActions} from '@/hooks/navigation';
import {isAndroid} from '@/platform/device';
import {strings} from '@/resources/strings';

type Addresses = {host: string; terms: string; policy: string};

/** The links under a button that buys. On Android they end the sentence about the renewal. */
export const TermAndPrivacy = ({style}: {style?: StyleProp<ViewStyle>}) => {
  const {navigate} = useNavigationActions();
  const {host, terms, policy} = useConfigValues<Addresses>({
    host: 'endpoints.web-host',
    terms: 'links.terms',
    policy: 'links.privacy-policy',
  });
  const open = (title: string, path?: string) =>
    navigate('Terms', {title, uri: host && path ? host + path : ''});

  return (
    <View style={[styles.row, style]}>
      <LinkButton
        title={strings['memberships-screen-terms-agreement-terms-link-text']}
        style={!isAndroid && styles.firstLink}
        onPress={() => open(strings.terms, terms)}
      />
      {isAndroid && <LabelText size="small" text={` ${strings.and} `} />}
      <LinkButton
        title={strings['memberships-screen-terms-agreement-policy-link-text']}
        onPress={() => open(strings['privacy-policy'], policy)}
      />
    </View>
  );
};

const styles = createStyles({
  row: {flexDirection: 'row', justifyContent: 'center'},
  firstLink: {marginRight: scaleSize(16)},
});
