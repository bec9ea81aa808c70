import 'react-native-gesture-handler/jestSetup';
import {NavigationContainer} from '@react-navigation/native';
import {createStackNavigator} from '@react-navigation/stack';
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {links} from '@/platform/links';
import {prepareContext} from '@/stores/rootContext';
import {AppUpdatingScreen} from './AppUpdatingScreen';

jest.mock('@/components/alerts');
jest.mock('@/platform/links', () => ({links: {onOpened: jest.fn(), open: jest.fn()}}));

const Stack = createStackNavigator();

test('a phone that cannot open its store says so', async () => {
  prepareContext();
  jest.mocked(links.open).mockRejectedValue(new Error('No activity for market://'));
  render(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="AppUpdating" component={AppUpdatingScreen} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  fireEvent.press(screen.getByRole('button', {name: 'Update'}));
  await act(() => new Promise(resolve => setTimeout(resolve, 320)));
  expect(showSomethingWentWrongAlert).toHaveBeenCalledTimes(1);
});
