import type {StackNavigationOptions} from '@react-navigation/stack';
import type {ComponentProps, ComponentType, ReactElement} from 'react';
import {PlaceholderScreen} from '@/screens/placeholder/PlaceholderScreen';
import type {RouteName} from '../routes';
import type {ParamsOf, ScreenProps} from '../types';
import type {createStackNavigator} from './createStackNavigator';
import {lazyScreen} from './lazyScreen';

export type ScreenOptions<Name extends RouteName> =
  StackNavigationOptions | ((screen: ScreenProps<Name>) => StackNavigationOptions);

/** With neither `load` nor `screen` the route shows a placeholder. */
export type ScreenEntry<Name extends RouteName> = {
  /** `() => import('@/screens/…').then(module => module.SomeScreen)` */
  load?: () => Promise<ComponentType<ScreenProps<Name>>>;
  /** For the few that are part of the start. */
  screen?: ComponentType<ScreenProps<Name>>;
  options?: ScreenOptions<Name>;
  /** Given to the screen whoever opens it. */
  params?: Partial<ParamsOf<Name>>;
  /** Two open routes of this name are the same one when this parameter is equal. */
  idParameter?: keyof ParamsOf<Name> & string;
};

/** The screens of a stack by their route, the first one first. */
export type ScreenList<Names extends RouteName> = {[Name in Names]?: ScreenEntry<Name>};

type Screen = ReturnType<typeof createStackNavigator>['Screen'];

/** An entry as the platform sees it, which knows no route from another. */
type AnyEntry = {
  load?: () => Promise<ComponentType>;
  screen?: ComponentType;
  options?: ComponentProps<Screen>['options'];
  params?: object;
  idParameter?: string;
};

const idFrom = (parameter: string) => {
  return ({params}: {params?: object}) => {
    const id = new Map(Object.entries(params ?? {})).get(parameter);
    return id === undefined ? undefined : String(id);
  };
};

const componentOf = ({load, screen = PlaceholderScreen}: AnyEntry) =>
  load ? lazyScreen(load) : screen;

/** Loads the screens before they open. */
export const preloadScreens = (screens: ReactElement[]) => {
  for (const {props} of screens as ReactElement<{
    component: Partial<ReturnType<typeof lazyScreen>>;
  }>[]) {
    props.component.preload?.().catch(() => {});
  }
};

export const declareScreens = (Screen: Screen, list: ScreenList<RouteName>): ReactElement[] =>
  Object.entries(list as Record<string, AnyEntry>).map(([name, entry]) => (
    <Screen
      key={name}
      name={name}
      component={componentOf(entry)}
      options={entry.options}
      initialParams={entry.params ?? {}}
      getId={entry.idParameter ? idFrom(entry.idParameter) : undefined}
    />
  ));
