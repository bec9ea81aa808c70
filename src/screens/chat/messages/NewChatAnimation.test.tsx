/*
 * Checks when the one-shot animation unmounts and when a change of `triggerAnimation` brings it
 * back. The animation component is mocked, so a test ends a run itself by firing the `finish`
 * event. Each test starts from a render with the trigger off.
 */
import {fireEvent, render, screen} from '@testing-library/react-native';
import {NewChatAnimation} from './NewChatAnimation';

jest.mock('@/platform/vectorAnimation', () => ({VectorAnimation: 'VectorAnimation'}));

const animation = () => screen.UNSAFE_queryByType('VectorAnimation' as never);
const finish = () => fireEvent(animation() as never, 'finish');
const trigger = () => screen.rerender(<NewChatAnimation isFlashMessage triggerAnimation />);

beforeEach(() => render(<NewChatAnimation isFlashMessage triggerAnimation={false} />));

test('it plays again after the explanation', () => {
  finish();
  expect(animation()).toBeNull();
  trigger();
  expect(animation()).not.toBeNull();
  finish();
  expect(animation()).toBeNull();
});

// The trigger turns true during the first run, so the end records true, which equals the current
// prop, and nothing is drawn again.
test('a run that the explanation does not outlast is the only one', () => {
  trigger();
  finish();
  expect(animation()).toBeNull();
});
