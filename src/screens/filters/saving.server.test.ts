/*
 * Checks, against a test server, that two quick saves of the same filter add up. The second editor
 * opens while the first change is still on its way and must start from it, not from the stored
 * filters.
 */
import {act, renderHook} from '@testing-library/react-native';
import {initializePersistence} from '@/core/persistence';
import {context} from '@/stores/context';
import {completed, signIn} from '../../../test/member';
import {startStandIn, until} from '../../../test/standIn';
import {useFilterParams} from './select/useFilterParams';

const standIn = startStandIn();
beforeAll(() => initializePersistence());

test('an editor that opens before the server has answered begins with the change', async () => {
  const {server} = standIn;
  const {id, token} = server.control.member();
  signIn(server, {id, token});
  // The toggles need this config: without `isMultiple` the second one would replace "woman"
  // instead of joining it.
  await completed(context.filters.actions.fetchFiltersConfig);
  await completed(context.filters.actions.fetchFilters, 2);
  // Slow enough for the second editor to open before the first answer.
  server.rule({method: 'PATCH', path: '/users/*/search-filters', delayMs: 200});
  const add = (option: string) => {
    const {result, unmount} = renderHook(() => useFilterParams('looking-for'));
    act(() => result.current.handleToggle(option));
    act(() => result.current.saveFilter());
    unmount();
  };
  add('woman');
  add('man');
  await until(() => context.filters.selectors.filters['looking-for']?.length === 2);
  expect(server.world.member(id).filters['looking-for']).toEqual(['woman', 'man']);
});
