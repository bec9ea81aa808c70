import {showSomethingWentWrongAlert} from '@/components/alerts';
import {Flux, finished} from '@/core/flux';
import {ignoreFailure} from '@/core/guard';
import {useAction} from '@/hooks/useAction';
import {useScreenEnd} from '@/hooks/useScreenEnd';
import {context} from '@/stores/context';

type Question = {
  userId: string;
  onSwitchedOff?: () => void;
  /** Safe mode stays on, by choice or because it could not be switched off. */
  onKept?: () => void;
  closesAtFailure?: boolean;
};

/** The members with whom safe mode is being switched off. */
const switching = new Set<string>();
export const isSwitchingOff = (userId: string) => switching.has(userId);

/** Tells whether safe mode is off now, also when only the answer was lost. */
const endSafeMode = async (userId: string) => {
  const {actions, selectors} = context.messages;
  await finished(done => actions.disableSafeMode({userId}, done)).catch(ignoreFailure);
  if (selectors.getSafeModeEnabled(userId)) {
    await finished(done => actions.getSafeModeState({userId}, done)).catch(ignoreFailure);
  }
  return !selectors.getSafeModeEnabled(userId);
};

/**
 * The two buttons of a modal that offers to end safe mode. Each calls `onPress` if it acts. The
 * switch-off cannot be called back: if the modal is left meanwhile, its result is the answer.
 */
export const useSwitchOff = ({userId, onSwitchedOff, onKept, closesAtFailure}: Question) => {
  const {close, dismiss, isOpen} = useScreenEnd(() => {
    if (!isSwitchingOff(userId)) {
      onKept?.();
    }
  });

  const switchOff = async () => {
    const isSameMember = Flux.shared().followMember();
    // It ends before the answer, whose changes let the chat see to what else was stopped meanwhile.
    const isOff = await endSafeMode(userId).finally(() => switching.delete(userId));
    if (!isSameMember()) {
      return;
    }
    const answer = isOff ? onSwitchedOff : onKept;
    if (!isOpen()) {
      answer?.();
    } else if (isOff || closesAtFailure) {
      close(answer);
    }
    if (!isOff) {
      showSomethingWentWrongAlert();
    }
  };

  const {run, isRunning} = useAction(async (onPress?: () => void) => {
    if (!isOpen()) {
      return;
    }
    onPress?.();
    switching.add(userId);
    await switchOff();
  });

  const keepOn = (onPress?: () => void) => {
    if (isOpen()) {
      dismiss();
      onPress?.();
    }
  };
  return {switchOff: run, keepOn, isSwitching: isRunning};
};
