import {useNavigation, useRouteParams} from '@/hooks/navigation';
import {NavigationService} from './NavigationService';
import type {RouteParams} from './routeParams';
import type {AppRoutes, RouteName} from './routes';
import type {ScreenList} from './stacks/screens';
import type {ScreenProps} from './types';

// The compiler runs these: `npm run check` fails when a line marked as an error compiles.

export const everyLineNamesARoute = (name: keyof RouteParams): RouteName => name;

export const fromAService = (either: 'Chat' | 'Feed') => {
  const {navigate} = NavigationService;
  navigate('Chat', {id: '5'});
  navigate('BuyPremium');
  navigate('App', {screen: 'Root', params: {screen: 'Chat', params: {id: '5'}}});
  // @ts-expect-error: a misspelt route
  navigate('Chatt', {id: '5'});
  // @ts-expect-error: the profile's parameter
  navigate('Chat', {userId: '5'});
  // @ts-expect-error: a misspelt parameter
  navigate('Chat', {id: '5', isModel: true});
  // @ts-expect-error: an id is a text
  navigate('Chat', {id: 5});
  // @ts-expect-error: with whom?
  navigate('Chat');
  // @ts-expect-error: it may be the chat
  navigate(either);
  // @ts-expect-error: the route takes nothing
  navigate('StartStudents', {id: '5'});
  // @ts-expect-error: a screen of another tab
  navigate('FeedTab', {screen: 'Likes'});
  // @ts-expect-error: a misspelt route, further inside
  navigate('App', {screen: 'Root', params: {screen: 'Chatt', params: {id: '5'}}});
  // @ts-expect-error: this could never be true
  return NavigationService.getLastRoute() === 'Chatt';
};

export const useFromAScreen = () => {
  const navigation = useNavigation<'Register'>();
  navigation.setParams({email: 'anna@orvel.test'});
  // @ts-expect-error: a misspelt route
  navigation.replace('Chatt');
  // @ts-expect-error: the chat's parameter
  navigation.navigate('ViewProfileModal', {id: '5'});
  // @ts-expect-error: another screen's parameter
  navigation.setParams({token: 'abc'});
  // @ts-expect-error: the profile's parameter
  return useRouteParams<'Chat'>().userId;
};

const Chat = ({route}: ScreenProps<'Chat'>) => route.params.id;

export const lists: ScreenList<AppRoutes>[] = [
  {Chat: {load: async () => Chat, idParameter: 'id'}},
  // @ts-expect-error: a misspelt route
  {Chatt: {screen: Chat}},
  // @ts-expect-error: a route without a screen
  {Chat: {idParameter: 'id'}},
  // @ts-expect-error: the screen of another route
  {ViewProfileModal: {load: async () => Chat}},
  // @ts-expect-error: the profile's parameter
  {Chat: {screen: Chat, idParameter: 'userId'}},
];
