import {act, render} from '@testing-library/react-native';
import type {RefObject} from 'react';
import {AutoCarousel} from './AutoCarousel';

type Slides = {
  ref: RefObject<object | null>;
  onSnapToItem: () => void;
  onTouchChange: (isTouched: boolean) => void;
};

let mockSlides: Slides;
jest.mock('./Carousel', () => ({
  Carousel: (slides: Slides) => {
    mockSlides = slides;
    return null;
  },
}));
jest.mock('@/core/utilities/triggerHapticFeedback');

test('it stays long on the first slide and after a touch, and never moves under a finger', () => {
  jest.useFakeTimers();
  const {unmount} = render(<AutoCarousel data={[1, 2, 3]} renderItem={() => null} />);
  const next = jest.fn(() => mockSlides.onSnapToItem());
  mockSlides.ref.current = {next};
  const turnsAfter = (time: number) => {
    act(() => jest.advanceTimersByTime(time));
    return next.mock.calls.length;
  };
  expect([4900, 200, 1600, 200].map(turnsAfter)).toEqual([0, 1, 1, 2]);

  mockSlides.onTouchChange(true);
  // The turn that was under way ends beneath the finger.
  mockSlides.onSnapToItem();
  expect(turnsAfter(20_000)).toBe(2);
  mockSlides.onTouchChange(false);
  expect([4900, 200].map(turnsAfter)).toEqual([2, 3]);

  unmount();
  expect(turnsAfter(20_000)).toBe(3);
});
