import {WaitListTag} from '@/api/enumerations';
import {useNavigation} from '@/hooks/navigation';
import {AppRoutes} from '@/navigation/routes';
import {WaitingListHandlerService} from '@/services/waitingList/WaitingListHandlerService';
import type {AfterDeclineStep} from '@/services/waitingList/waitingListRoute';
import {context} from '@/stores/context';

type Step = AfterDeclineStep | typeof AppRoutes.WaitingListRepeatStatus;

/**
 * Opens a declined man's next step and stores it, so that he goes on there after a restart. A save
 * may end when he is elsewhere by then: nothing opens over that, and nothing counts once he is let in.
 */
export const useMoveOn = () => {
  const navigation = useNavigation();
  return (step: Step, how: 'navigate' | 'replace' = 'navigate') => {
    if (WaitingListHandlerService.shared().isLetIn) {
      return;
    }
    const isLast = step === AppRoutes.WaitingListRepeatStatus;
    if (navigation.isFocused()) {
      navigation[how](step, isLast ? {status: WaitListTag.InProgress} : {});
    }
    const {setStep, setNewInfoUploaded} = context.waitingList.actions;
    if (isLast) {
      setNewInfoUploaded(true);
    }
    setStep(step);
  };
};
