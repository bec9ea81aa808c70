import {renderHook} from '@testing-library/react-native';
import {useUser} from '@/hooks/useUser';
import {context} from '@/stores/context';
import {prepareContext} from '@/stores/rootContext';
import {useSafeModeState} from './useSafeModeState';

jest.mock('@/hooks/useUser');

beforeAll(() => void prepareContext());

test.each([
  {when: 'a woman and a man', own: 'fem', other: {gender: 'mal'}, isOn: true},
  {when: 'two women', own: 'fem', other: {gender: 'fem'}, isOn: false},
  {when: 'a man and the companion', own: 'mal', other: {gender: 'fem', isAi: true}, isOn: false},
  {when: 'the other member not loaded', own: 'fem', other: {}, isOn: true},
  {when: 'neither member loaded', own: undefined, other: {}, isOn: true},
] as const)('before the server has answered, with $when', async ({own, other, isOn}) => {
  context.user.profile.store.setState({gender: own});
  jest.mocked(useUser).mockReturnValue({user: other} as ReturnType<typeof useUser>);
  const {result} = await renderHook(() => useSafeModeState({userId: '12'}));
  expect(result.current.safeModeEnabled).toBe(isOn);
});
