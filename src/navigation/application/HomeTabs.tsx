import {createBottomTabNavigator} from '@react-navigation/bottom-tabs';
import {HomeRoutes, HomeTabsRoutes} from '../routes';
import {createStackNavigator} from '../stacks/createStackNavigator';
import {declareScreens, type ScreenEntry} from '../stacks/screens';

const Tab = createBottomTabNavigator();
const Stack = createStackNavigator();

/** One navigator serves all tabs; each holds one screen. */
const tabOf = (name: HomeRoutes, entry: ScreenEntry) => {
  const screens = declareScreens(Stack.Screen, {[name]: entry});
  return () => <Stack.Navigator screenOptions={{headerShown: false}}>{screens}</Stack.Navigator>;
};

const tabs = [
  {name: HomeTabsRoutes.FeedTab, component: tabOf(HomeRoutes.Feed, {})},
  {name: HomeTabsRoutes.ProfileVisitorsTab, component: tabOf(HomeRoutes.ProfileVisitors, {})},
  {name: HomeTabsRoutes.LikesTab, component: tabOf(HomeRoutes.Likes, {})},
  {name: HomeTabsRoutes.ContactsTab, component: tabOf(HomeRoutes.Contacts, {})},
  {name: HomeTabsRoutes.AccountTab, component: tabOf(HomeRoutes.Account, {})},
];

export const HomeTabs = () => (
  <Tab.Navigator screenOptions={{headerShown: false}}>
    {tabs.map(({name, component}) => (
      <Tab.Screen key={name} name={name} component={component} />
    ))}
  </Tab.Navigator>
);
HomeTabs.displayName = 'routing.routers.home-tabs';
