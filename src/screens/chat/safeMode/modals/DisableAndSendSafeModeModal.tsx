/*
 * Lets her end safe mode so that a stopped message can go out, or keep it on. Both buttons go
 * through `useSwitchOff`, which decides when `onSuccess` or `onClose` is due and whether the
 * buttons are locked.
 */
import {useIsWhiteListing} from '@/hooks/member';
import {useOnFocus} from '@/hooks/useOnFocus';
import type {ScreenProps} from '@/navigation/types';
import {strings} from '@/resources/strings';
import {KeepOnButton} from './KeepOnButton';
import {SafeModeCard} from './SafeModeCard';
import {useSwitchOff} from './useSwitchOff';

const TITLE = 'safe-mode-modal-disable-and-send-title';

/** Her own safe mode has stopped a message: she gives up one or the other. */
export const DisableAndSendSafeModeModal = ({
  route,
}: ScreenProps<'DisableAndSendSafeModeModal'>) => {
  const {name = '', userId, onSuccess, onClose, onComplete} = route.params;
  const isWhiteListing = useIsWhiteListing();
  // Without `closesAtFailure` the modal stays open when the switch-off fails: she sees the alert,
  // and can try again or keep safe mode on. `onClose` waits for that choice.
  const {switchOff, keepOn, isSwitching} = useSwitchOff({
    userId,
    onSwitchedOff: onSuccess,
    onKept: onClose,
  });
  useOnFocus(() => onComplete);
  return (
    <SafeModeCard
      title={strings[isWhiteListing ? (`${TITLE}-white-listing` as const) : TITLE]}
      texts={[strings.formatString(strings['safe-mode-modal-disable-and-send-subtitle'], name)]}
      buttonTitle={strings['safe-mode-modal-disable-and-send']}
      isBusy={isSwitching}
      onPress={() => switchOff()}
    >
      <KeepOnButton disabled={isSwitching} onPress={() => keepOn()} />
    </SafeModeCard>
  );
};
