import {NavigationService} from '@/navigation/NavigationService';
import {context} from '@/stores/context';
import {DailyDropGameScreenState} from './routing';

export const goToDailyDropResultsScreen = () =>
  context.benefits.actions.fetchDailyDropHistory(() =>
    NavigationService.navigate('DailyDropGame', {screenState: DailyDropGameScreenState.Results}),
  );
