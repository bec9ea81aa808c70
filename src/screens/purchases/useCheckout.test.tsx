import 'react-native-gesture-handler/jestSetup';
import {
  CommonActions,
  createNavigationContainerRef,
  NavigationContainer,
} from '@react-navigation/native';
import {createStackNavigator} from '@react-navigation/stack';
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {Pressable} from 'react-native';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {useScreenEnd} from '@/hooks/useScreenEnd';
import type {MallInvoice} from '@/services/purchases/catalogue/records';
import {Purchase} from '@/services/purchases/Purchase';
import {PaymentReason} from '@/services/purchases/paymentReasons';
import {useCheckout} from './useCheckout';

const mockHeard: string[] = [];
jest.mock('@/components/alerts');
jest.mock('@/core/guard', () => ({
  ...jest.requireActual('@/core/guard'),
  logFailure: () => () => {},
}));
jest.mock('@/services/purchases/Purchase', () => ({Purchase: {payAsync: jest.fn()}}));
jest.mock('@/stores/context', () => ({
  context: {shop: {actions: {fetchVozizBalance: () => mockHeard.push('balance')}}},
}));

const payAsync = jest.mocked(Purchase.payAsync);
const Stack = createStackNavigator();
const navigation = createNavigationContainerRef<Record<string, undefined>>();
const Empty = () => null;

/** It stays open after a sale, as the premium screens do beneath their description. */
const Shop = () => {
  const end = useScreenEnd(() => mockHeard.push('cancelled'));
  const {buy} = useCheckout({
    reason: PaymentReason.Manual,
    isOpen: end.isOpen,
    onStarted: () => {},
    onBought: () => end.answer(() => mockHeard.push('bought')),
    onBoughtLate: () => end.answerLate(() => mockHeard.push('bought late')),
  });
  return <Pressable testID="buy" onPress={() => buy({invoice: {} as MallInvoice})} />;
};

const pressBuy = () => act(async () => fireEvent.press(screen.getByTestId('buy')));
const goBack = () => act(async () => navigation.goBack());
const followLink = () =>
  act(async () => navigation.dispatch(CommonActions.navigate('Opener', undefined, {pop: true})));

/** Gives the way to end the next payment. */
const slowPayment = () => {
  let end: (result: {success: boolean}) => void;
  payAsync.mockReturnValueOnce(new Promise(resolve => (end = resolve)));
  return (success: boolean) => act(async () => end({success}));
};

beforeEach(() => {
  jest.clearAllMocks();
  mockHeard.length = 0;
  const routes = [{name: 'Opener'}, {name: 'Shop'}];
  render(
    <NavigationContainer ref={navigation} initialState={{index: 1, routes}}>
      <Stack.Navigator screenOptions={{headerShown: false, animation: 'none'}}>
        <Stack.Screen name="Opener" component={Empty} />
        <Stack.Screen name="Shop" component={Shop} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
});

test('nothing is bought while a purchase runs or after its success, and no cancel follows', async () => {
  const endPayment = slowPayment();
  await pressBuy();
  await pressBuy();
  await endPayment(true);
  await pressBuy();
  await goBack();
  expect(payAsync).toHaveBeenCalledTimes(1);
  expect(mockHeard).toEqual(['bought']);
});

test('a call that fails is told and can be repeated; only leaving is a cancel', async () => {
  payAsync.mockRejectedValueOnce(new Error('No store')).mockResolvedValueOnce({success: false});
  await pressBuy();
  await pressBuy();
  expect(payAsync).toHaveBeenCalledTimes(2);
  expect(showSomethingWentWrongAlert).toHaveBeenCalledTimes(1);
  expect(mockHeard).toEqual([]);
  await goBack();
  expect(mockHeard).toEqual(['cancelled']);
});

test.each([
  {way: 'by the member, and was a cancel', leave: goBack, heard: ['cancelled', 'balance']},
  {way: 'by a link, and is answered still', leave: followLink, heard: ['balance', 'bought late']},
])('a purchase ends after its screen was left $way', async ({leave, heard}) => {
  const endPayment = slowPayment();
  await pressBuy();
  await leave();
  await endPayment(true);
  expect(mockHeard).toEqual(heard);
});
