import {View} from 'react-native';
import {Button} from '@/components/buttons';
import {buttonWidth, modalScreenStyles} from '@/components/modals/modalScreenStyles';
import {LabelText, TitleText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {strings} from '@/resources/strings';

/**
 * Tells a member why the loading screen stays. It is no alert of the system: that could not be taken
 * away when the answer comes after all.
 */
export const NetworkAlert = ({onClose}: {onClose: () => void}) => (
  <View aria-modal role="alert" style={[modalScreenStyles.screen, modalScreenStyles.backdrop]}>
    <View style={modalScreenStyles.panel}>
      <TitleText text={strings['network-error-alert-title']} />
      <LabelText
        size="small"
        text={strings['network-error-alert-message']}
        style={styles.message}
      />
      <Button title={strings.close} style={styles.button} onPress={onClose} />
    </View>
  </View>
);

const styles = createStyles({
  message: {width: buttonWidth, marginTop: scaleSize(12), textAlign: 'center'},
  button: {width: buttonWidth, marginTop: scaleSize(24)},
});
