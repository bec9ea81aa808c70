/*
 * Shows how to reach support, with the address as a link and a button below. Both run the same
 * handler, which opens a mail that names the member.
 */
import {View} from 'react-native';
import {NextButtonWithContainer} from '@/components/answers';
import {TouchableOpacity} from '@/components/buttons';
import {LabelText} from '@/components/texts';
import {createStyles, hitSlop} from '@/core/theme';
import {useConfig, useCurrentUserId} from '@/hooks/member';
import {strings} from '@/resources/strings';
import {TextPage} from '../TextPage';
import {openSupport} from './openSupport';

export const ContactSupportScreen = () => {
  const userId = useCurrentUserId();
  // Without a configured address the link's text is empty and the mail opens with no recipient.
  const address = useConfig().customerSupport?.email ?? '';
  // The returned promise can be ignored here, because `openSupport` catches and logs a failure to
  // open the mail application.
  const write = () => openSupport(userId, address);
  return (
    <View style={styles.screen}>
      <TextPage
        title={strings['contact-support-screen-title']}
        paragraphs={[
          strings['contact-support-screen-subtitle-1'],
          strings['contact-support-screen-subtitle-2'],
        ]}
      >
        <TouchableOpacity hitSlop={hitSlop} style={styles.link} onPress={write}>
          <LabelText text={address} style={styles.address} />
        </TouchableOpacity>
      </TextPage>
      <NextButtonWithContainer
        title={strings['contact-support-screen-button']}
        containerStyle={styles.dock}
        onPress={write}
      />
    </View>
  );
};

const styles = createStyles({
  screen: {flex: 1, backgroundColor: '$white'},
  link: {alignSelf: 'flex-start'},
  address: {fontWeight: '600', textDecorationLine: 'underline'},
  dock: {backgroundColor: '$white'},
});
