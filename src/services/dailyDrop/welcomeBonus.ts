import {WelcomeBonusTag} from '@/api/enumerations';
import {isDropped} from '@/core/dropped';
import {finished} from '@/core/flux';
import {context} from '@/stores/context';
import {openDailyDropJoinScreen} from './openDailyDropJoinScreen';

let isAccepting = false;

/** Takes a student's welcome money. When it rejects, the bonus is still to be had. */
export const acceptWelcomeBonus = async () => {
  const {actions, store} = context.user.tags;
  isAccepting = true;
  await finished(done => actions.applyUserWelcomeBonusTag(WelcomeBonusTag.Received, done))
    .catch(async error => {
      if (isDropped(error)) {
        throw error;
      }
      // The server may have taken it, and only its answer was lost.
      await finished(actions.fetchUserWelcomeBonusTag);
      if (store.getState().welcomeBonusTag !== WelcomeBonusTag.Received) {
        throw error;
      }
    })
    .finally(() => {
      isAccepting = false;
    });
};

/** Whoever closes the screen while their yes is on its way has not said no. */
export const declineWelcomeBonus = () => {
  if (!isAccepting) {
    context.user.tags.actions.applyUserWelcomeBonusTag(WelcomeBonusTag.Declined);
  }
};

/** An accepted bonus leads on to the draw, where there is one. */
export const inviteToDraw = async () => {
  if (context.config.store.getState().dailyDropEnabled) {
    await openDailyDropJoinScreen();
  }
};
