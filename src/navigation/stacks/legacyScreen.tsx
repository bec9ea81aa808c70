/*
 * Registers class screens written for an older navigation API with the present stack navigator.
 * The class is wrapped in a function component that gives it a small navigation object in place of
 * the navigator's own, and its static options pass through the common header defaults. Options
 * written as a function are worked out from the current route, and plain ones once, at
 * registration. In both forms the options of the registering stack are laid on last.
 */
import type {NavigationProp, ParamListBase, RouteProp} from '@react-navigation/native';
import type {StackNavigationOptions} from '@react-navigation/stack';
import type {ComponentClass, ReactElement} from 'react';
import {offerPreload} from '../preloadRoutes';
import type {RouteName} from '../routes';
import type {createStackNavigator} from './createStackNavigator';
import {getCommonStackNavigationOptions, stackOptions} from './stackOptions';

type Screen = ReturnType<typeof createStackNavigator>['Screen'];
type Route = {navigation: NavigationProp<ParamListBase>; route: RouteProp<ParamListBase>};

const HEADER_PARTS = ['headerTitle', 'headerLeft', 'headerRight', 'headerBackground'] as const;
type HeaderPart = (typeof HEADER_PARTS)[number];

/** Header parts may be ready elements. */
export type LegacyOptions = Omit<StackNavigationOptions, HeaderPart> & {
  [Part in HeaderPart]?: ReactElement | StackNavigationOptions[Part] | null;
};

/** What a class screen knows of its navigation. */
export type LegacyNavigation = {
  /** A parameter of the route, or nothing. */
  getParam: (name: string) => unknown;
  pop: () => void;
};

type OptionsMaker = (screen: {
  navigation: LegacyNavigation;
  navigationOptions: StackNavigationOptions;
}) => LegacyOptions | undefined;

export type LegacyScreen = ComponentClass<{navigation: LegacyNavigation}> & {
  navigationOptions?: LegacyOptions | OptionsMaker;
  /** Loads what the screen shows. */
  preload?: () => Promise<unknown>;
};

const legacyNavigation = ({navigation, route}: Route): LegacyNavigation => ({
  // The map holds only the parameters' own keys, so a name such as "toString" gives undefined
  // instead of an inherited method. A route opened without parameters reads as an empty one.
  getParam: name => new Map(Object.entries(route.params ?? {})).get(name),
  pop: navigation.goBack,
});

const adaptOptions = (options: LegacyOptions = {}) => {
  // A ready element is an object and becomes a function that returns it; strings and functions
  // pass as they are. Since typeof null is "object" too, null becomes a function returning null,
  // which shows nothing in that place.
  const parts = HEADER_PARTS.filter(name => options[name] !== undefined).map(name => {
    const part = options[name];
    return [name, typeof part === 'object' ? () => part : part];
  });
  // The wrapped parts must follow the spread options, or the raw elements would win.
  return stackOptions({...options, ...Object.fromEntries(parts)} as StackNavigationOptions);
};

const optionsOf = ({navigationOptions}: LegacyScreen, extra?: StackNavigationOptions) => {
  if (typeof navigationOptions !== 'function') {
    // The extra options replace whole keys: an extra headerStyle drops the merged style instead of
    // adding to it.
    return {...adaptOptions(navigationOptions), ...extra};
  }
  return (route: Route) => {
    const options = navigationOptions({
      navigation: legacyNavigation(route),
      navigationOptions: getCommonStackNavigationOptions(),
    });
    return {...adaptOptions(options), ...extra};
  };
};

const adapted = new Map<LegacyScreen, (route: Route) => ReactElement>();

/** A class is adapted once, however many stacks show it. */
const adapt = (Legacy: LegacyScreen) => {
  // A new component for the same class would be another type to React, which would then mount the
  // screen afresh and lose its state.
  const known = adapted.get(Legacy);
  if (known) {
    return known;
  }
  // The navigation comes after the spread so that it replaces the navigator's object of the same
  // name.
  const Adapted = (route: Route) => <Legacy {...route} navigation={legacyNavigation(route)} />;
  adapted.set(Legacy, Adapted);
  return Adapted;
};

/** Registers a class screen, whose options are written for an older header. */
export const makeLegacyScreen =
  (Screen: Screen) =>
  (
    name: RouteName,
    Legacy: LegacyScreen,
    initialParams?: object,
    extraOptions?: StackNavigationOptions,
  ) => {
    if (Legacy.preload) {
      offerPreload(name, Legacy.preload);
    }
    return (
      <Screen
        key={name}
        name={name}
        component={adapt(Legacy)}
        initialParams={initialParams}
        options={optionsOf(Legacy, extraOptions)}
      />
    );
  };
