import {Redevu, RedevuEvents} from '@/analytics';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {Button} from '@/components/buttons';
import {buttonWidth} from '@/components/modals/modalScreenStyles';
import {NoticeModal} from '@/components/modals/NoticeModal';
import {createStyles, scaleSize} from '@/core/theme';
import {useAction} from '@/hooks/useAction';
import {useOnFocus} from '@/hooks/useOnFocus';
import {useScreenEnd} from '@/hooks/useScreenEnd';
import {strings} from '@/resources/strings';
import {unhideAccount} from './accountHiding';

/** Opens in place of whatever a hidden account would do towards another member. */
export const UnhideAccountModal = () => {
  const {close, dismiss} = useScreenEnd(() =>
    Redevu.trackEvent(RedevuEvents.BannerUnhideAccountClickBack),
  );
  const {run: unhide, isRunning} = useAction(
    async () => {
      Redevu.trackEvent(RedevuEvents.BannerUnhideAccountClickNext);
      await unhideAccount();
      close();
    },
    () => showSomethingWentWrongAlert(),
  );
  useOnFocus(() => Redevu.trackEvent(RedevuEvents.BannerUnhideAccountShowPage));

  return (
    <NoticeModal
      title={strings['unhide-account-modal-title']}
      subtitle={strings['unhide-account-modal-subtitle']}
      buttonTitle={strings['unhide-account-modal-button-unhide']}
      isBusy={isRunning}
      onPress={() => unhide()}
    >
      <Button
        type="stroke"
        title={strings['unhide-account-modal-button-keep']}
        // The request cannot be called back.
        disabled={isRunning}
        style={styles.keep}
        onPress={dismiss}
      />
    </NoticeModal>
  );
};

const styles = createStyles({keep: {width: buttonWidth, marginTop: scaleSize(10)}});
