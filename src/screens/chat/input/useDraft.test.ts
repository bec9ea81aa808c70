import {act, renderHook} from '@testing-library/react-native';
import {useDraft} from './useDraft';

const unpaid = {tag: '9_1', content: 'Hello?', timestamp: 1};

test('a text comes back once, however often a refetch brings its message', async () => {
  const {result} = await renderHook(() => useDraft(false));
  await act(async () => result.current.takeBack(unpaid));
  await act(async () => result.current.takeBack({...unpaid}));
  expect(result.current.text).toBe('Hello?');
});

test('a text that is sent again is replaced under its tag, and can come back once more', async () => {
  const {result} = await renderHook(() => useDraft(false));
  await act(async () => result.current.takeBack(unpaid));
  await act(async () => result.current.setText('Hello there?'));
  const tags = result.current.getReturnedTags();
  expect(tags).toEqual([unpaid.tag]);

  await act(async () => result.current.removeSent('Hello there?', tags));
  expect(result.current.getReturnedTags()).toEqual([]);
  await act(async () => result.current.takeBack({...unpaid, content: 'Hello there?'}));
  expect(result.current.text).toBe('Hello there?');
});

test('an edit takes the place of a text that came back only until it ends', async () => {
  const {result, rerender} = await renderHook(useDraft, {initialProps: false});
  await act(async () => result.current.takeBack(unpaid));
  await rerender(true);
  await act(async () => result.current.setText('Edited'));
  await act(async () => result.current.setText(''));
  await rerender(false);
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
