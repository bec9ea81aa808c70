import type {ApiError} from '@/api';
import {isDropped} from '@/core/dropped';
import {finished} from '@/core/flux';
import {context} from '@/stores/context';

const PAYMENT_REQUIRED = 402;

/**
 * Likes the member whom a first message is for, and says whether that may follow. Only a refusal
 * holds it back, for which `RefusedLikeService` opens an offer; a like that is lost does not.
 */
export const likeBeforeWriting = (userId: string) => {
  const {actions} = context.myLikes;
  actions.resetErrorReason();
  return finished(done => actions.likeUser({userId}, done)).then(
    () => true,
    (error: ApiError) => !isDropped(error) && !(error.status === PAYMENT_REQUIRED && error.reason),
  );
};
