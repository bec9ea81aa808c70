import {api} from '@/api';
import {Flux} from '@/core/flux';
import {NavigationService} from '@/navigation/NavigationService';
import {isAnsweredSoon} from './isAnsweredSoon';

/**
 * Invites the member to the prize draw, with the week's winners if they can be had. Whoever has
 * turned to another screen meanwhile is left alone.
 */
export const openDailyDropJoinScreen = async () => {
  const isSameMember = Flux.shared().followMember();
  const caller = NavigationService.getLastRoute();
  const request = api.benefits.dailyDrop.history.get({type: 'weekly'});
  const answer = (await isAnsweredSoon(request)) ? await request : undefined;
  if (isSameMember() && NavigationService.getLastRoute() === caller) {
    NavigationService.navigate('DailyDropJoin', {winners: answer?.data?.result ?? []});
  }
};
