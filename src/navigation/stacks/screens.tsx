import type {StackNavigationOptions} from '@react-navigation/stack';
import {type ComponentProps, type ComponentType, type ReactElement, useEffect} from 'react';
import {offerPreload, preloadRoutes} from '../preloadRoutes';
import type {RouteName} from '../routes';
import type {ParamsOf, ScreenProps} from '../types';
import type {createStackNavigator} from './createStackNavigator';
import {lazyScreen} from './lazyScreen';
import {GateOnItsWay, ScreenOnItsWay} from './ScreenOnItsWay';

export type ScreenOptions<Name extends RouteName> =
  StackNavigationOptions | ((screen: ScreenProps<Name>) => StackNavigationOptions);

type ScreenSource<Props> =
  /** `() => import('@/screens/…').then(module => module.SomeScreen)` */
  | {load: () => Promise<ComponentType<Props>>}
  /** For the few that are part of the start. */
  | {screen: ComponentType<Props>};

export type ScreenEntry<Name extends RouteName> = ScreenSource<ScreenProps<Name>> & {
  options?: ScreenOptions<Name>;
  /** Where a press on it leads; those screens are loaded while it shows. */
  opens?: RouteName[];
  /** It cannot be left, also while its module is on its way. */
  isGate?: boolean;
  /** Given to the screen whoever opens it. */
  params?: Partial<ParamsOf<Name>>;
  /** Two open routes of this name are the same one when this parameter is equal. */
  idParameter?: keyof ParamsOf<Name> & string;
};

/** The screens of a stack by their route, the first one first. */
export type ScreenList<Names extends RouteName> = {[Name in Names]?: ScreenEntry<Name>};

type Screen = ReturnType<typeof createStackNavigator>['Screen'];

/** An entry as the platform sees it, which knows no route from another. */
type AnyEntry = ScreenSource<object> & {
  options?: ComponentProps<Screen>['options'];
  opens?: RouteName[];
  isGate?: boolean;
  params?: object;
  idParameter?: string;
};

const idFrom = (parameter: string) => {
  return ({params}: {params?: object}) => {
    const id = new Map(Object.entries(params ?? {})).get(parameter);
    return id === undefined ? undefined : String(id);
  };
};

const screenOf = (name: string, entry: AnyEntry) => {
  if ('screen' in entry) {
    return entry.screen;
  }
  const Lazy = lazyScreen(entry.load, entry.isGate ? GateOnItsWay : ScreenOnItsWay);
  offerPreload(name, Lazy.preload);
  return Lazy;
};

const withPreloads = (Shown: ComponentType, opens: RouteName[]) => (props: object) => {
  useEffect(() => preloadRoutes(opens), []);
  return <Shown {...props} />;
};

const componentOf = (name: string, entry: AnyEntry) =>
  entry.opens ? withPreloads(screenOf(name, entry), entry.opens) : screenOf(name, entry);

export const declareScreens = (Screen: Screen, list: ScreenList<RouteName>): ReactElement[] =>
  Object.entries(list as Record<string, AnyEntry>).map(([name, entry]) => (
    <Screen
      key={name}
      name={name}
      component={componentOf(name, entry)}
      options={entry.options}
      initialParams={entry.params ?? {}}
      getId={entry.idParameter ? idFrom(entry.idParameter) : undefined}
    />
  ));
