import {WelcomeBonusTag} from '@/api/enumerations';
import {finished} from '@/core/flux';
import {resetWithMember} from '@/core/state/memberValues';
import {unlessDone} from '@/core/unlessDone';
import {context} from '@/stores/context';
import {openDailyDropJoinScreen} from './openDailyDropJoinScreen';

let hasSaidYes = false;
resetWithMember(() => {
  hasSaidYes = false;
});

/** Takes a student's welcome money. When it rejects, the bonus is still to be had. */
export const acceptWelcomeBonus = async () => {
  const {actions, store} = context.user.tags;
  hasSaidYes = true;
  await unlessDone(
    finished(done => actions.applyUserWelcomeBonusTag(WelcomeBonusTag.Received, done)),
    async () => {
      await finished(actions.fetchUserWelcomeBonusTag);
      return store.getState().welcomeBonusTag === WelcomeBonusTag.Received;
    },
  );
};

/**
 * Whoever closes the screen after a yes has not said no. It may be on its way, or have arrived
 * without an answer; if it is lost, the next start offers the bonus again.
 */
export const declineWelcomeBonus = () => {
  if (!hasSaidYes) {
    context.user.tags.actions.applyUserWelcomeBonusTag(WelcomeBonusTag.Declined);
  }
};

/** An accepted bonus leads on to the draw, where there is one. */
export const inviteToDraw = async () => {
  if (context.config.store.getState().dailyDropEnabled) {
    await openDailyDropJoinScreen();
  }
};
