import {TestScheduler} from 'rxjs/testing';

/** Runs a marble test of streams in virtual time. */
export const withMarbles = (work: Parameters<TestScheduler['run']>[0]) =>
  new TestScheduler((actual, expected) => expect(actual).toEqual(expected)).run(work);
