import {coalesceRequests} from './coalesceRequests';

type Answer = (value: number) => void;

const make = () => {
  const answers: Answer[] = [];
  const request = jest.fn((answer: Answer) => void answers.push(answer));
  return {answers, request};
};

test('who asks while a request runs gets its answer; the next one asks anew', () => {
  const {answers, request} = make();
  const [first, second, third] = [jest.fn(), jest.fn(), jest.fn()];
  coalesceRequests('a', request, first);
  coalesceRequests('a', request, second);
  coalesceRequests('a', request, third, true);
  expect(request).toHaveBeenCalledTimes(1);
  answers[0]?.(5);
  expect([first.mock.calls, second.mock.calls, third.mock.calls]).toEqual([[[5]], [[5]], []]);
  coalesceRequests('a', request);
  expect(request).toHaveBeenCalledTimes(2);
});

test('a callback that asks again or throws blocks nobody, nor does a request that throws', () => {
  const {answers, request} = make();
  const report = jest.spyOn(console, 'error').mockImplementation();
  const again = jest.fn();
  const last = jest.fn();
  coalesceRequests('b', request, () => {
    coalesceRequests('b', request, again);
    throw new Error('broken');
  });
  coalesceRequests('b', request, last);
  answers[0]?.(1);
  answers[1]?.(2);
  expect([again.mock.calls, last.mock.calls]).toEqual([[[2]], [[1]]]);
  expect(report).toHaveBeenCalledTimes(1);

  const fail = () => {
    throw new Error('no request');
  };
  expect(() => coalesceRequests('b', fail)).toThrow('no request');
  coalesceRequests('b', request);
  expect(request).toHaveBeenCalledTimes(3);
  report.mockRestore();
});
