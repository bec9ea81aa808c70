import {REQUEST_TIME} from '@/api/requestTimes';
import {isDropped} from '@/core/dropped';
import {finished} from '@/core/flux';
import {Logger, LoggerMessages, LoggerServices} from '@/core/logging';
import {timeInterval} from '@/core/timeInterval';
import {unlessDone} from '@/core/unlessDone';
import {within} from '@/core/within';
import {buyWithVoziz} from '@/services/purchases/buyWithVoziz';
import {offerVoziz} from '@/services/purchases/offerVoziz';
import {PaymentReason} from '@/services/purchases/paymentReasons';
import {BoostProfileError} from '@/stores/boostProfile/boostProfileState';
import {context} from '@/stores/context';

/**
 * One of the two is called, once, unless the member signs out. `showAlert` is false when the member
 * only left the shop.
 */
type Operation = (onSuccess: () => void, onError: (showAlert: boolean) => void) => void;

const LONGEST_LOADING = 3 * timeInterval.second;

const logBoostError = (message: string) => (error: unknown, boostsBalance: number) =>
  Logger.shared().log({service: LoggerServices.Boosts, message, payload: {boostsBalance, error}});

const logPurchaseBoostError = logBoostError(LoggerMessages.PurchaseBoostError);
const logActivateBoostError = logBoostError(LoggerMessages.ActivateBoostError);

const heldBoosts = () => context.boostProfile.selectors.balance;

const boostPrice = () => {
  const {packages, boostProfileBenefitId} = context.benefits.selectors;
  return packages[boostProfileBenefitId]?.price;
};

/** On less, somebody who has Voziz or boosts would be sent to pay for them. */
const isLoaded = () =>
  boostPrice() !== undefined &&
  context.shop.store.getState().isBalanceKnown &&
  context.boostProfile.store.getState().isBalanceKnown;

const load = () =>
  Promise.all([
    finished(done => context.benefits.actions.fetchBenefits(done)),
    finished(done => context.shop.actions.fetchVozizBalance(done)),
    finished(done => context.boostProfile.actions.fetchBoostProfileBalance(done)),
  ]);

const activateBoostProfile: Operation = (onSuccess, onError) => {
  const {actions} = context.boostProfile;
  const boostsBalance = heldBoosts();
  const isOn = async (error: unknown) => {
    // Without it a boost whose event was lost would be bought a second time at the next press.
    await finished(done => actions.fetchBoostProfileBalance(done));
    // One that was just bought may not have been counted yet.
    return error === BoostProfileError.Unknown && heldBoosts() < Math.max(boostsBalance, 1);
  };
  unlessDone(
    finished(done => actions.activateBoostProfile(done)),
    isOn,
    REQUEST_TIME,
  ).then(onSuccess, error => {
    if (!isDropped(error)) {
      logActivateBoostError(error, boostsBalance);
      onError(true);
    }
  });
};

const purchaseAndActivateBoost: Operation = (onSuccess, onError) => {
  const boostsBalance = heldBoosts();
  if (boostsBalance > 0) {
    activateBoostProfile(onSuccess, onError);
    return;
  }
  buyWithVoziz(context.benefits.selectors.boostProfileBenefitId).then(
    () => activateBoostProfile(onSuccess, onError),
    error => {
      if (!isDropped(error)) {
        logPurchaseBoostError(error, boostsBalance);
        onError(true);
      }
    },
  );
};

const checkForVozizPurchaseAndActivateBoost: Operation = (onSuccess, onError) => {
  const boost = () => purchaseAndActivateBoost(onSuccess, onError);
  const payAndBoost = () => {
    const price = boostPrice();
    if (heldBoosts() > 0 || context.shop.selectors.vozizBalance >= (price ?? Infinity)) {
      boost();
    } else if (price === undefined) {
      // Nobody is sent to pay for what could not be ordered afterwards.
      onError(true);
    } else {
      offerVoziz({
        reason: PaymentReason.Boost,
        onSuccess: boost,
        onCancelOrError: () => onError(false),
      });
    }
  };

  if (heldBoosts() > 0 || isLoaded()) {
    payAndBoost();
  } else {
    within(LONGEST_LOADING, load()).then(payAndBoost, error => isDropped(error) || onError(true));
  }
};

export const boostActions = {
  activateBoostProfile,
  purchaseAndActivateBoost,
  checkForVozizPurchaseAndActivateBoost,
};

/**
 * Switches a boost on: one that the member holds, else one bought with Voziz, which are sold first
 * when they are short. Each step goes by the balances of its moment.
 */
export const useBoostActions = () => boostActions;
