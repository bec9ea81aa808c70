/*
 * Shows with three renders of a memoised component that its effect depends on the step alone, yet
 * calls the function of the newest render.
 */
import {render} from '@testing-library/react-native';
import {memo, useLayoutEffect} from 'react';
import {useEffectEvent} from './useEffectEvent';

const Teller = memo(({step, tell}: {step: number; tell: (step: number) => void}) => {
  const tellNewest = useEffectEvent(tell);
  useLayoutEffect(() => tellNewest(step), [step]);
  return null;
});

test('inside memo() an effect calls the newest function, and does not run for a new one', async () => {
  const told: string[] = [];
  const teller = (name: string, step: number) => (
    <Teller step={step} tell={at => void told.push(`${name} ${at}`)} />
  );
  const {rerender} = await render(teller('first', 1));
  await rerender(teller('second', 1));
  await rerender(teller('third', 2));
  // The second render changes only the function, so it tells nothing; the third also changes the
  // step.
  expect(told).toEqual(['first 1', 'third 2']);
});
