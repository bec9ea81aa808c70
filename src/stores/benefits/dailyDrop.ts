import {api, type DailyDropBenefit} from '@/api';
import {staticConfig} from '@/core/config';
import {getUserId} from '../identity/getUserId';
import {fromRequest} from '../shared/fromRequest';
import {drawRules} from './drawRules';

type Config = Awaited<ReturnType<typeof api.benefits.dailyDrop.config.orvel.get>>['data'];

/** When the daily prize draw runs, and its rules; without fields until it has been loaded. */
export type DailyDropConfig = Partial<Config>;

/** The member's part in the running draw. */
export type DailyDropStatus = {
  /** There is a result to see. */
  isAvailable?: boolean;
  /** The member has liked somebody and so takes part. */
  hasLike?: boolean;
  /** Share of the players, 0 to 1, whom one more invited friend would leave behind. */
  invitedFriendsPercent?: number;
};

/** The member's last result; without fields while the server has not told it. */
export type DailyDropHistory = {
  isWinner?: boolean;
  benefit?: DailyDropBenefit;
  received?: boolean;
};

export type DailyDropState = {
  dailyDropConfig: DailyDropConfig;
  dailyDropStatus: DailyDropStatus;
  dailyDropHistory: DailyDropHistory;
  /** When the server was asked for that result, in milliseconds. */
  dailyDropHistoryTime: number;
  /** When the server last said that a draw is done; it may be a while after the countdown's end. */
  dailyDropFinishedTime: number;
};

export const initialDailyDropState = (): DailyDropState => ({
  dailyDropConfig: {},
  dailyDropStatus: {},
  dailyDropHistory: {},
  dailyDropHistoryTime: 0,
  dailyDropFinishedTime: 0,
});

/** For when the server cannot be asked; the screens have their own times then. */
export const DEFAULT_DAILY_DROP_CONFIG: DailyDropConfig = {
  startDate: '2025-02-05T00:00:00.000Z',
  rules: drawRules(`${staticConfig.config.endpoints['web-host']}/terms`),
};

/** After a failure the draw runs as it is known. */
export const withDrawConfig = (
  {dailyDropConfig: known}: DailyDropState,
  told: DailyDropConfig | undefined,
) => ({dailyDropConfig: told ?? (known.startDate ? known : DEFAULT_DAILY_DROP_CONFIG)});

const ofMember = () => api.benefits.dailyDropForUser(getUserId());

export const createDailyDropActions = () => ({
  fetchDailyDropConfig: () =>
    fromRequest(api.benefits.dailyDrop.config.orvel.get(), ({data}): DailyDropConfig => data || {}),
  fetchDailyDropStatus: () =>
    fromRequest(ofMember().status.get(), ({data}): DailyDropStatus => data || {}),
  /** After a failure the last result stays as it is known. */
  fetchDailyDropHistory: () => {
    const dailyDropHistoryTime = Date.now();
    return fromRequest(ofMember().history.get(), ({data}) => {
      const {isWinner = false, received = false, benefit} = data || {};
      return {dailyDropHistory: {isWinner, received, benefit}, dailyDropHistoryTime};
    });
  },

  /** Claims the prize. */
  receiveDailyDropBenefit: () => fromRequest(ofMember().history.post(), () => true),
});
