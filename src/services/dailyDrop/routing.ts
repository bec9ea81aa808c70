import {Flux, finished} from '@/core/flux';
import {NavigationService} from '@/navigation/NavigationService';
import {context} from '@/stores/context';
import {isCardScratched} from './cardScratchedTime';
import {getDrawResult, readDrawResult} from './drawResult';
import {isAnsweredSoon} from './isAnsweredSoon';
import {claimEndOf, drawEndOf} from './schedule';

export const DailyDropGameScreenState = {Waiting: 'waiting', Results: 'results'} as const;
export type DailyDropGameScreenState =
  (typeof DailyDropGameScreenState)[keyof typeof DailyDropGameScreenState];

const {Waiting, Results} = DailyDropGameScreenState;

/** Asked after each answer; false ends the way without a screen. */
type IsWanted = () => boolean;

const follow = (isWanted: IsWanted = () => true) => {
  const isSameMember = Flux.shared().followMember();
  return () => isSameMember() && isWanted();
};

const openGame = (screenState: DailyDropGameScreenState) =>
  NavigationService.navigate('DailyDropGame', {screenState});

export const goToDailyDropGameScreen = async (isWanted?: IsWanted) => {
  const isOn = follow(isWanted);
  await isAnsweredSoon(finished(context.benefits.actions.fetchDailyDropStatus));
  if (isOn()) {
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
  const isOn = follow(isWanted);
  const play = (screenState: DailyDropGameScreenState) => {
    onDecided?.();
    openGame(screenState);
  };
  await isAnsweredSoon(finished(actions.getStudentInviteCodes));
  if (!isOn()) {
    return;
  }
  if (!selectors.studentInviteCodes.some(({userId}) => userId)) {
    onDecided?.();
    return NavigationService.navigate('DailyDrop');
  }
  if (isConfigFetched) {
    await isAnsweredSoon(finished(actions.fetchDailyDropConfig));
    if (!isOn()) {
      return;
    }
  }
  const now = new Date();
  const drawEnd = drawEndOf(selectors.dailyDropConfig, now);
  const claimEnd = claimEndOf(selectors.dailyDropConfig, now);
  const isStatusKnown = await isAnsweredSoon(finished(actions.fetchDailyDropStatus));
  if (!isOn()) {
    return;
  }
  // The draw may have ended while the status was on its way.
  const isDrawAhead = drawEnd < claimEnd && new Date() < drawEnd;
  if (
    isDrawAhead ||
    (isStatusKnown && !selectors.dailyDropStatus.isAvailable) ||
    getIsRegisteredAfterTodaysDrop(drawEnd)
  ) {
    return play(Waiting);
  }
  await readDrawResult();
  if (isOn()) {
    const {received, isWinner} = getDrawResult();
    // A result that could not be read may be a prize: its card waits for it. Without a status only
    // a prize tells that the member has taken part.
    const isOver = isWinner === false && (!isStatusKnown || isCardScratched(claimEnd));
    play(received || isOver ? Waiting : Results);
  }
};

export const handleDailyDropDeepLink = (isWanted?: IsWanted, onDecided?: () => void) =>
  openDailyDrop({isConfigFetched: true, isWanted, onDecided});
