import {type AxiosResponse, isAxiosError} from 'axios';
import {isDropped} from '@/core/dropped';

/** A failed request as actions hand it on: what the server said, or why there was no answer. */
export type ApiError = {
  message?: string;
  /** HTTP status; absent when no answer came. */
  status?: number;
  code?: string;
  name?: string;
  /** The field or area at fault. */
  src?: string;
  /** A sentence that may be shown. */
  desc?: string;
  reason?: string;
  data?: unknown;
  isError?: boolean;
};

/**
 * Without an answer only the failure's name, code and message are kept: its full description holds
 * the request with its token and body, and these records are logged.
 */
export const axiosErrorAdapter = (error: unknown): ApiError => {
  if (!error) {
    return {isError: true};
  }
  const {message, name, code} = error as ApiError;
  if (!isAxiosError(error) || !error.response) {
    return {message, name, code};
  }
  const {status, data} = error.response;
  const isRecord = typeof data === 'object';
  return {message, status, ...(isRecord ? data : data === '' || data === undefined ? {} : {data})};
};

/**
 * The server may have done what a failed request asked for: no answer came, it broke off, or a gateway
 * has heard nothing from the server. Any other failure is the server's own word.
 */
export const isAnswerLost = (error: unknown) => {
  const {status = 0} = error as ApiError;
  return !isDropped(error) && (status < 400 || status === 502 || status === 504);
};

/** An expired session, a time-out and too many requests say nothing about the request itself. */
const PASSING = [401, 408, 429];

/** The server will not do what was asked, however often it is sent. */
export const isFinalRefusal = (error: unknown) => {
  const status = (error as ApiError | undefined)?.status ?? 0;
  return status >= 400 && status < 500 && !PASSING.includes(status);
};

/** For what may be sent twice: when the answer is lost, the second one tells how it has ended. */
export const sendAgainIfLost = async <Answer>(send: () => Promise<Answer>) => {
  try {
    return await send();
  } catch (error) {
    if (!isAnswerLost(error)) {
      throw error;
    }
    return send();
  }
};

export const isOK = ({status}: Pick<AxiosResponse, 'status'>) => status >= 200 && status < 400;
