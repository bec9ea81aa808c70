import type {PayloadOfEvent} from '@/api/realtime/realtimeEvents';
import type {WsEventType} from '@/api/realtime/wsEventType';
import type {SpanText} from '@/api/records';

/** Why the last boost did not start. */
export const BoostProfileError = {
  Unknown: 'Unknown',
  AlreadyBoosted: 'AlreadyBoosted',
  PaymentRequired: 'PaymentRequired',
} as const;
export type BoostProfileError = (typeof BoostProfileError)[keyof typeof BoostProfileError];

export type BoostProfileState = {
  /** Boosts that the member owns. */
  balance: number;
  /** Until the server has told the balance, its 0 means nothing. */
  isBalanceKnown: boolean;
  change: number;
  /** How long one lasts. */
  ttl: SpanText;
  /** When the running one ends, in milliseconds. */
  endTime: number;
  error?: BoostProfileError;
};

export type Balance = PayloadOfEvent<typeof WsEventType.OwnedTagsChanged>;
export type Outcome = {endTime: number} | {error: BoostProfileError};

export const initialBoostProfileState = (): BoostProfileState => ({
  balance: 0,
  isBalanceKnown: false,
  change: 0,
  ttl: '',
  endTime: 0,
  error: undefined,
});

export const withBalance = (
  state: BoostProfileState,
  answer: Balance | null,
): Partial<BoostProfileState> => {
  if (!answer) {
    return state;
  }
  const {balance, change, ttl} = answer;
  return {balance, isBalanceKnown: true, change, ttl, error: undefined};
};

export const withOutcome = (
  _state: BoostProfileState,
  outcome: Outcome,
): Partial<BoostProfileState> => ('endTime' in outcome ? {...outcome, error: undefined} : outcome);
