import {Redevu, RedevuEvents} from '@/analytics';
import type {DailyDropBenefit} from '@/api/enumerations';

type Card = {isWinner: boolean; isScratched: boolean; benefit?: DailyDropBenefit};

const EVENTS = {
  hidden: {
    show: RedevuEvents.LotteryHiddenPrizeShowpage,
    close: RedevuEvents.LotteryHiddenPrizeClickBack,
    rules: RedevuEvents.LotteryHiddenPrizeClickRules,
  },
  win: {
    show: RedevuEvents.LotteryWinShowpage,
    close: RedevuEvents.LotteryWinClickBack,
    rules: RedevuEvents.LotteryWinClickRules,
  },
  noWin: {
    show: RedevuEvents.LotteryNoWinShowpage,
    close: RedevuEvents.LotteryNoWinClickBack,
    rules: RedevuEvents.LotteryNoWinClickRules,
  },
};

export const useAnalytics = ({isWinner, isScratched, benefit}: Card) => {
  const revealed = isWinner ? 'win' : 'noWin';
  const state = isScratched ? revealed : 'hidden';
  const track = (step: 'show' | 'close' | 'rules') =>
    Redevu.trackEvent(EVENTS[state][step], state === 'win' ? {value: benefit} : undefined);
  return {
    trackShowPage: () => track('show'),
    trackClose: () => track('close'),
    trackOpenRules: () => track('rules'),
    trackClickScratch: () => Redevu.trackEvent(RedevuEvents.LotteryHiddenPrizeClickScratch),
    trackClaim: () => Redevu.trackEvent(RedevuEvents.LotteryWinClickClaim, {value: benefit}),
    trackTryAgain: () => Redevu.trackEvent(RedevuEvents.LotteryNoWinClickTryAgain),
  };
};
