import {type ApiError, axiosErrorAdapter} from '@/api';
import type {Dispatch} from '@/core/flux';

/**
 * The usual end of an action: dispatches what the answer brings, or nothing together with the
 * error. Only a failed request counts as a failure, not a fault of our own.
 */
export const fromRequest =
  <Answer, Payload>(request: Promise<Answer>, toPayload: (answer: Answer) => Payload) =>
  (dispatch: Dispatch<Payload | undefined, ApiError>) => {
    request.then(
      answer => dispatch(toPayload(answer)),
      error => dispatch(undefined, axiosErrorAdapter(error)),
    );
  };
