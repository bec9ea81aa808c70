/*
 * Checks with fake timers what a cursor still yields once events have outlived the hour they are
 * kept.
 */
import {EventStreams} from './EventStreams';

afterEach(() => jest.useRealTimers());

test('a cursor is too old once an event after it has been forgotten, and only then', () => {
  jest.useFakeTimers();
  const streams = new EventStreams();
  const before = streams.cursor();
  streams.send('9', 'first');
  const after = streams.cursor();
  jest.advanceTimersByTime(61 * 60 * 1000);
  const typesFor = (sync: string) => streams.catchUp('9', 'session', sync).map(({type}) => type);

  expect(typesFor(before)).toEqual(['sync.reset', 'init']);
  streams.send('9', 'second');
  // The forgotten event and this cursor both stand at position 2, so nothing was missed.
  expect(typesFor(after)).toEqual(['second']);
});
