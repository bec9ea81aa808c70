import {act, renderHook} from '@testing-library/react-native';
import {BehaviorSubject, map} from 'rxjs';
import {BaseStore, selectorsOf} from '@/core/flux';
import {useObservable} from './useObservable';
import {useSelector} from './useSelector';
import {useStore} from './useStore';

type Key = 'a' | 'b';

const createStore = () => new BaseStore('notes', () => ({a: 'of a', b: 'of b'}));

/** Every value that the hook has given, also in drawings that were replaced at once. */
const drawingsOf = <Value>(useValue: (key: Key) => Value) => {
  const drawn: Value[] = [];
  const view = renderHook((key: Key) => drawn.push(useValue(key)), {initialProps: 'a'});
  return {drawn, ...view};
};

describe('a hook that is given another key', () => {
  const store = createStore();
  const selectors = {
    a: selectorsOf(store, {note: state => state.a}),
    b: selectorsOf(store, {note: state => state.b}),
  };
  beforeEach(() => store.recycle());

  test.each([
    {name: 'useStore', useNote: (key: Key) => useStore(store, state => state[key])},
    {name: 'useSelector', useNote: (key: Key) => useSelector(selectors[key], 'note')},
    {
      name: 'useObservable',
      useNote: (key: Key) => useObservable(() => selectors[key].note$, [key], selectors[key].note),
    },
  ])('$name never gives the value of the former one', ({useNote}) => {
    const {drawn, rerender} = drawingsOf(useNote);
    rerender('b');
    act(() => store.setState({a: 'new of a'}));
    act(() => store.setState({b: 'new of b'}));
    expect(drawn).toEqual(['of a', 'of b', 'new of b']);
  });
});

test('a selection that is built anew draws again only when one of its members changes', () => {
  const store = createStore();
  const {drawn} = drawingsOf(key => useStore(store, state => ({note: state[key]})));
  act(() => store.setState({b: 'new of b'}));
  act(() => store.setState({a: 'new of a'}));
  expect(drawn).toEqual([{note: 'of a'}, {note: 'new of a'}]);
});

test('a stream that fails leaves its last value and a line in the log', () => {
  const report = jest.spyOn(console, 'error').mockImplementation();
  const notes = new BehaviorSubject<{text: string} | null>({text: 'first'});
  const texts = notes.pipe(map(note => (note as {text: string}).text));
  const {result} = renderHook(() => useObservable(() => texts, []));
  act(() => notes.next(null));
  expect(result.current).toBe('first');
  expect(report.mock.calls).toEqual([['A stream has ended', expect.any(TypeError)]]);
  report.mockRestore();
});
