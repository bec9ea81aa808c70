import {fireEvent, render, screen} from '@testing-library/react-native';
import {prepareContext} from '@/stores/rootContext';
import {RowButtons} from './RowButtons';

beforeAll(prepareContext);

test('a finger that rests on a button while its member leaves presses nothing of the next', async () => {
  const pressed: string[] = [];
  const buttonsOf = (userId: string) => (
    <RowButtons
      userId={userId}
      canLike
      onHide={() => pressed.push(`hide ${userId}`)}
      onLike={() => pressed.push(`like ${userId}`)}
      onChat={() => pressed.push(`chat ${userId}`)}
    />
  );
  const {rerender} = await render(buttonsOf('1'));
  const touch = async (phase: 'pressIn' | 'press') => {
    for (const label of ['Hide', 'Like', 'Chat']) {
      await fireEvent(screen.getByLabelText(label), phase);
    }
  };

  await touch('pressIn');
  await rerender(buttonsOf('2'));
  await touch('press');
  expect(pressed).toEqual([]);
});
