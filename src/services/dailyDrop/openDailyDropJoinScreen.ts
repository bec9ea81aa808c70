import {api} from '@/api';
import {Flux} from '@/core/flux';
import {ignoreFailure} from '@/core/guard';
import {NavigationService} from '@/navigation/NavigationService';

/** Invites the member to the prize draw, with the week's winners if they can be had. */
export const openDailyDropJoinScreen = async () => {
  const isWanted = Flux.shared().followMember();
  const answer = await api.benefits.dailyDrop.history.get({type: 'weekly'}).catch(ignoreFailure);
  if (isWanted()) {
    NavigationService.navigate('DailyDropJoin', {winners: answer?.data?.result ?? []});
  }
};
