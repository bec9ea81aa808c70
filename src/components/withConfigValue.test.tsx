import {act, render, screen} from '@testing-library/react-native';
import {context} from '@/stores/context';
import {prepareContext} from '@/stores/rootContext';
import {Text} from './texts';
import {withConfigValue} from './withConfigValue';

prepareContext();
const setConfig = (tree: object) => context.config.store.replaceState(tree as never);

const Shown = (props: object) => <Text>{JSON.stringify(props)}</Text>;
const shown = () => JSON.parse(screen.getByText(/^{/).props.children);

test('the values that apply are there at the first drawing and follow each change', () => {
  setConfig({facebook: {scopes: {'@default': 'none', '@platform(ios)': 'email'}}, time: 5});
  const Bound = withConfigValue({scopes: 'facebook.scopes', time: 'time'})(Shown);
  render(<Bound {...{time: 1, other: true}} />);
  expect(shown()).toEqual({scopes: 'email', time: 5, other: true});
  act(() => setConfig({time: 6}));
  expect(shown()).toEqual({time: 6, other: true});
});

test('a path may be chosen where the component is drawn', () => {
  setConfig({a: 1, b: {c: 2}});
  const Bound = withConfigValue('a')(Shown);
  render(<Bound />);
  expect(shown()).toEqual({value: 1});
  screen.rerender(<Bound path="b.c" propName="chosen" />);
  expect(shown()).toEqual({path: 'b.c', propName: 'chosen', chosen: 2});
});
