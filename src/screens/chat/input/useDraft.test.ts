import {act, renderHook} from '@testing-library/react-native';
import {useDraft} from './useDraft';

const unpaid = {tag: '9_1', content: 'Hello?', timestamp: 1};

test('a text comes back once, however often a refetch brings its message', async () => {
  const {result} = await renderHook(() => useDraft(false));
  await act(async () => result.current.takeBack(unpaid));
  await act(async () => result.current.takeBack({...unpaid}));
  expect(result.current.text).toBe('Hello?');
});

test('a text that comes back during an edit waits for its end', async () => {
  const {result, rerender} = await renderHook(useDraft, {initialProps: true});
  await act(async () => result.current.setText('Edited'));
  await act(async () => result.current.takeBack(unpaid));
  expect(result.current.text).toBe('Edited');

  await act(async () => result.current.setText(''));
  await rerender(false);
  expect(result.current.text).toBe('Hello?');
});
