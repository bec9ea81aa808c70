import isEqual from 'fast-deep-equal';
import {type ApiError, api, axiosErrorAdapter, type BenefitCodeType} from '@/api';
import type {Dispatch} from '@/core/flux';
import {context} from '../context';
import {getUserId} from '../identity/getUserId';
import {fromRequest} from '../shared/fromRequest';
import {
  type BenefitCode,
  BenefitsError,
  type BenefitsHistory,
  type Packages,
  type PromoCodeData,
  toPackages,
} from './benefitsState';
import {createInviteCodeActions} from './createInviteCodeActions';
import {createDailyDropActions} from './dailyDrop';

/** Whole days of a time span, which has none without a ".". */
const daysOf = (span: unknown) => {
  const days = typeof span === 'string' ? /^(\d+)\./.exec(span)?.[1] : undefined;
  return Number(days ?? 0);
};

const outcomeOf = (status: number | undefined) => {
  if (status === 200) {
    return BenefitsError.Purchased;
  }
  const isPaymentMissing = status === 400 || (status && status > 200 && status < 300);
  return isPaymentMissing ? BenefitsError.PaymentRequired : BenefitsError.Unknown;
};

export const createBenefitsActions = () => ({
  /** Completes only when the packages have changed or could not be loaded. */
  fetchBenefits: () => (dispatch: Dispatch<Packages | null, ApiError>) => {
    api.benefits
      .packages(getUserId())
      .get()
      .then(
        ({data}) => {
          const loaded = data?.packages && toPackages(data.packages);
          if (loaded && !isEqual(loaded.packages, context.benefits.selectors.packages)) {
            dispatch(loaded);
          } else {
            dispatch.end('done');
          }
        },
        error => dispatch(null, axiosErrorAdapter(error)),
      );
  },

  /** Completes without an error in any case: `error` of the state tells how it ended. */
  purchaseBenefit:
    (order: {id: string; count: number}) => (dispatch: Dispatch<{error: BenefitsError}>) => {
      const end = (status?: number) => {
        const error = outcomeOf(status);
        return error === BenefitsError.Purchased
          ? dispatch({error})
          : dispatch.failure({error}, error);
      };
      api.benefits
        .packages(getUserId())
        .post(order)
        .then(
          ({status}) => end(status),
          error => end(axiosErrorAdapter(error).status),
        );
    },

  fetchBenefitCodes: () =>
    fromRequest(
      api.benefits.codes(getUserId()).get(),
      ({data}): BenefitCode[] => data?.benefits ?? [],
    ),

  applyBenefitCode: (type: BenefitCodeType) =>
    fromRequest(api.benefits.codes(getUserId()).put({type}), (): BenefitCode[] => [
      {type, count: 1},
    ]),

  fetchBenefitsHistory: () =>
    fromRequest(
      api.benefits.history(getUserId()).get(),
      ({data}): BenefitsHistory => ({
        subscription: daysOf(data?.subscription) || null,
        voziz: data?.voziz,
      }),
    ),

  /** The member has been told. */
  deleteBenefitsHistory: () =>
    fromRequest(api.benefits.history(getUserId()).delete(), () => undefined),

  applyPromoCode: (id: string) =>
    fromRequest(
      api.benefits.promoCode(getUserId()).post({id}),
      ({data}): PromoCodeData => ({
        eventName: data?.meta?.eventName,
        subTtlDays: daysOf(data?.benefits?.tags?.[0]?.ttl),
      }),
    ),

  resetError: () => (dispatch: Dispatch<void>) => dispatch(),

  ...createInviteCodeActions(),
  ...createDailyDropActions(),
});
