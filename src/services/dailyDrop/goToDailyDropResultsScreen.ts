import {Flux} from '@/core/flux';
import {NavigationService} from '@/navigation/NavigationService';
import {readDrawResult} from './drawResult';
import {DailyDropGameScreenState} from './routing';

export const goToDailyDropResultsScreen = async () => {
  const isSameMember = Flux.shared().followMember();
  await readDrawResult();
  if (isSameMember()) {
    NavigationService.navigate('DailyDropGame', {screenState: DailyDropGameScreenState.Results});
  }
};
