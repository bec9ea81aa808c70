import {Flux, finished} from '@/core/flux';
import {ignoreFailure} from '@/core/guard';
import {NavigationService} from '@/navigation/NavigationService';
import {context} from '@/stores/context';
import {isCardScratched} from './cardScratchedTime';
import {getDrawResult, readDrawResult} from './drawResult';
import {claimEndOf, drawEndOf} from './schedule';

export const DailyDropGameScreenState = {Waiting: 'waiting', Results: 'results'} as const;
export type DailyDropGameScreenState =
  (typeof DailyDropGameScreenState)[keyof typeof DailyDropGameScreenState];

const {Waiting, Results} = DailyDropGameScreenState;

/** Asked after each answer; false ends the way without a screen. */
type IsWanted = () => boolean;

/**
 * Waits for a read, and tells whether to go on. A failed one is no reason to stop: the next step
 * takes what the store holds then.
 */
const fetched = async (reading: Promise<unknown>, isWanted?: IsWanted) => {
  const isSameMember = Flux.shared().followMember();
  await reading.catch(ignoreFailure);
  return isSameMember() && (isWanted?.() ?? true);
};

const openGame = (screenState: DailyDropGameScreenState) =>
  NavigationService.navigate('DailyDropGame', {screenState});

export const goToDailyDropGameScreen = async (isWanted?: IsWanted) => {
  if (await fetched(finished(context.benefits.actions.fetchDailyDropStatus), isWanted)) {
    openGame(Waiting);
  }
};

/** Whether the member came in the minute in which the draw before the coming one ended, or later. */
export const getIsRegisteredAfterTodaysDrop = (drawEnd: Date) => {
  const {registrationDate} = context.user.profile.selectors;
  const lastDrawEnd = new Date(drawEnd);
  lastDrawEnd.setDate(drawEnd.getDate() - 1);
  lastDrawEnd.setSeconds(0, 0);
  return registrationDate ? new Date(registrationDate) >= lastDrawEnd : false;
};

type Way = {
  isConfigFetched?: boolean;
  isWanted?: IsWanted;
  /** The way is decided, and its screen opens right after this: for a screen that gives way to it. */
  onDecided?: () => void;
};

/** Opens the screen of the draw that fits the member and the hour. */
export const openDailyDrop = async ({isConfigFetched = false, isWanted, onDecided}: Way) => {
  const {actions, selectors} = context.benefits;
  const play = (screenState: DailyDropGameScreenState) => {
    onDecided?.();
    openGame(screenState);
  };
  if (!(await fetched(finished(actions.getStudentInviteCodes), isWanted))) {
    return;
  }
  if (!selectors.studentInviteCodes.some(({userId}) => userId)) {
    onDecided?.();
    return NavigationService.navigate('DailyDrop');
  }
  if (isConfigFetched && !(await fetched(finished(actions.fetchDailyDropConfig), isWanted))) {
    return;
  }
  const now = new Date();
  const drawEnd = drawEndOf(selectors.dailyDropConfig, now);
  const claimEnd = claimEndOf(selectors.dailyDropConfig, now);
  if (!(await fetched(finished(actions.fetchDailyDropStatus), isWanted))) {
    return;
  }
  // The draw may have ended while the status was on its way.
  const isDrawAhead = drawEnd < claimEnd && new Date() < drawEnd;
  if (
    isDrawAhead ||
    !selectors.dailyDropStatus.isAvailable ||
    getIsRegisteredAfterTodaysDrop(drawEnd)
  ) {
    return play(Waiting);
  }
  if (await fetched(readDrawResult(), isWanted)) {
    const {received, isWinner} = getDrawResult();
    // A result that could not be read may be a prize: its card waits for it.
    const isDone = received || (isWinner === false && isCardScratched(claimEnd));
    play(isDone ? Waiting : Results);
  }
};

export const handleDailyDropDeepLink = (isWanted?: IsWanted, onDecided?: () => void) =>
  openDailyDrop({isConfigFetched: true, isWanted, onDecided});
