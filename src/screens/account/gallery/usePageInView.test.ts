import {renderHook} from '@testing-library/react-native';
import {usePageInView} from './usePageInView';

test.each([
  {when: 'the one in view goes', opening: 'b', later: 'acd', page: 1, basename: 'c'},
  {when: 'the last goes', opening: 'd', later: 'abc', page: 2, basename: 'c'},
  {when: 'an earlier one goes', opening: 'c', later: 'bcd', page: 1, basename: 'c'},
  {when: 'an upload ends', opening: 'a', later: 'zabcd', page: 1, basename: 'a'},
  {when: 'the tapped one has no page', opening: 'x', later: 'zabcd', page: 1, basename: 'a'},
  {when: 'none is left', opening: 'b', later: '', page: 0, basename: undefined},
])('$when', async ({opening, later, page, basename}) => {
  const {result, rerender} = await renderHook(
    (names: string) => usePageInView(names.split(''), opening),
    {initialProps: 'abcd'},
  );
  await rerender(later);
  expect(result.current).toMatchObject({page, basename});
});
