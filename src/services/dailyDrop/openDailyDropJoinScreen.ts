import {api} from '@/api';
import {Flux} from '@/core/flux';
import {ignoreFailure} from '@/core/guard';
import {within} from '@/core/within';
import {NavigationService} from '@/navigation/NavigationService';

/** Any later, the invitation would open over whatever the member has turned to. */
const LONGEST_WAIT = 3000;

/** Invites the member to the prize draw, with the week's winners if they can be had. */
export const openDailyDropJoinScreen = async () => {
  const isWanted = Flux.shared().followMember();
  const winners = api.benefits.dailyDrop.history.get({type: 'weekly'});
  const answer = await within(LONGEST_WAIT, winners).catch(ignoreFailure);
  if (isWanted()) {
    NavigationService.navigate('DailyDropJoin', {winners: answer?.data?.result ?? []});
  }
};
