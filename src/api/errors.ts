import {type AxiosResponse, isAxiosError} from 'axios';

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

export const isOK = ({status}: Pick<AxiosResponse, 'status'>) => status >= 200 && status < 400;
