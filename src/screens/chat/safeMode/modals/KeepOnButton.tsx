import {Button} from '@/components/buttons';
import {buttonWidth} from '@/components/modals/modalScreenStyles';
import {createStyles, scaleSize} from '@/core/theme';
import {strings} from '@/resources/strings';

/** Disabled while the switch-off is on its way: that cannot be called back. */
export const KeepOnButton = (props: {disabled: boolean; onPress: () => void}) => (
  <Button
    type="stroke"
    title={strings['safe-mode-modal-keep-on']}
    style={styles.button}
    {...props}
  />
);

const styles = createStyles({
  button: {width: buttonWidth, marginTop: scaleSize(12), backgroundColor: 'transparent'},
});
