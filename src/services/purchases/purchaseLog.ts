import type {ApiError} from '@/api';
import {Logger} from '@/core/logging';
import type {StorePurchase} from '@/platform/billing';

// The log goes to an outside service, which must never get a proof of payment.

export const logPurchaseStep = (message: string, payload: object) =>
  Logger.shared().info({service: 'purchase', message, payload});

export const idsOf = ({productId, transactionId}: StorePurchase) => ({productId, transactionId});

export const logPurchaseError = (error: unknown) => {
  const {message, status} = (error ?? {}) as ApiError;
  logPurchaseStep('Error in purchase process', {error: {message, status}});
};
