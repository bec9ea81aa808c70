import {showSomethingWentWrongAlert} from '@/components/alerts';
import {Flux, finished} from '@/core/flux';
import {ignoreFailure} from '@/core/guard';
import {useAction} from '@/hooks/useAction';
import {useScreenEnd} from '@/hooks/useScreenEnd';
import {context} from '@/stores/context';

type Question = {
  userId: string;
  onSwitchedOff?: () => void;
  /** The modal has closed in any other way. */
  onKept?: () => void;
  closesAtFailure?: boolean;
};

/** The two buttons of a modal that offers to end safe mode. Each calls `onPress` if it acts. */
export const useSwitchOff = ({userId, onSwitchedOff, onKept, closesAtFailure}: Question) => {
  const {close, dismiss, isOpen} = useScreenEnd(onKept);

  const {run, isRunning} = useAction(async (onPress?: () => void) => {
    if (!isOpen()) {
      return;
    }
    onPress?.();
    const isSameMember = Flux.shared().followMember();
    const {actions, selectors} = context.messages;
    await finished(done => actions.disableSafeMode({userId}, done)).catch(ignoreFailure);
    if (!selectors.getSafeModeEnabled(userId)) {
      close(onSwitchedOff);
    } else if (isOpen() && isSameMember()) {
      if (closesAtFailure) {
        dismiss();
      }
      showSomethingWentWrongAlert();
    }
  });

  const keepOn = (onPress?: () => void) => {
    if (isOpen()) {
      dismiss();
      onPress?.();
    }
  };
  return {switchOff: run, keepOn, isSwitching: isRunning};
};
