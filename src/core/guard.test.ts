/*
 * Checks what reaches the reporter once `logFailure` has handled a failure: a plain error passes
 * as the same object, other objects shrink to status and message, and a dropped wait never
 * arrives.
 */
import {AxiosError} from 'axios';
import {DROPPED} from './dropped';
import {logFailure, reportFailuresTo} from './guard';

const fault = new TypeError('broken');
/**
 * An `AxiosError` is an `Error` too; its `isAxiosError` field is what keeps it from passing whole.
 */
const request = Object.assign(new AxiosError('Network Error'), {config: {token: 'secret'}});

test.each([
  {what: 'a fault of ours, with its stack', error: fault, logged: [fault]},
  {what: 'a request, without its token', error: request, logged: ['Network Error']},
  {what: 'a refusal, without its body', error: {status: 403, data: 'Ada'}, logged: ['403']},
  {what: 'a dropped wait, not at all', error: DROPPED, logged: []},
])('logs $what', ({error, logged}) => {
  const reported: unknown[] = [];
  reportFailuresTo((_place, failure) => reported.push(failure));
  logFailure('Saving')(error);
  expect(reported).toEqual(logged);
});
