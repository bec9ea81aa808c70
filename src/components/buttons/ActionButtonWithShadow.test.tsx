import {fireEvent, render, screen} from '@testing-library/react-native';
import {ActionButtonWithShadow} from './ActionButtonWithShadow';

test("a finger that came down on another member's button presses nothing", async () => {
  const pressed: string[] = [];
  const buttonOf = (userId: string) => (
    <ActionButtonWithShadow
      label="Hide"
      icon={1}
      getUserId={() => userId}
      onPress={() => pressed.push(userId)}
    />
  );
  const {rerender} = await render(buttonOf('1'));
  const touch = (phase: 'pressIn' | 'press') => fireEvent(screen.getByLabelText('Hide'), phase);

  await touch('pressIn');
  await rerender(buttonOf('2'));
  await touch('press');
  expect(pressed).toEqual([]);

  // A quick second press would count as a double tap.
  await new Promise(resolve => setTimeout(resolve, 300));
  await touch('press');
  expect(pressed).toEqual(['2']);
});
