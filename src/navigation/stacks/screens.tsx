import type {StackNavigationOptions, StackScreenProps} from '@react-navigation/stack';
import type {ComponentType, ReactElement} from 'react';
import {PlaceholderScreen} from '@/screens/placeholder/PlaceholderScreen';
import type {createStackNavigator} from './createStackNavigator';
import {lazyScreen} from './lazyScreen';

type Route = Pick<StackScreenProps<Record<string, object | undefined>>, 'navigation' | 'route'>;

/** It gets `route` and `navigation`, and knows its own parameters. */
type ScreenComponent = ComponentType<never>;

export type ScreenOptions = StackNavigationOptions | ((route: Route) => StackNavigationOptions);

export type ScreenEntry = {
  /** `() => import('@/screens/…').then(module => module.SomeScreen)` */
  load?: () => Promise<ScreenComponent>;
  /** For the few that are part of the start. */
  screen?: ScreenComponent;
  options?: ScreenOptions;
  /** Given to the screen whoever opens it. */
  params?: object;
  /** Two open routes of this name are the same one when this parameter is equal. */
  idParameter?: string;
};

/** The screens of a stack by their route, the first one first. */
export type ScreenList<Name extends string> = Partial<Record<Name, ScreenEntry>>;

type Screen = ReturnType<typeof createStackNavigator>['Screen'];

const idFrom = (parameter: string) => {
  return ({params}: {params?: object}) => {
    const id = new Map(Object.entries(params ?? {})).get(parameter);
    return id === undefined ? undefined : String(id);
  };
};

const componentOf = ({load, screen = PlaceholderScreen}: ScreenEntry) =>
  (load ? lazyScreen(load) : screen) as ComponentType<object>;

/** Loads the screens before they open. */
export const preloadScreens = (screens: ReactElement[]) => {
  for (const {props} of screens as ReactElement<{
    component: Partial<ReturnType<typeof lazyScreen>>;
  }>[]) {
    props.component.preload?.().catch(() => {});
  }
};

export const declareScreens = <Name extends string>(
  Screen: Screen,
  list: ScreenList<Name>,
): ReactElement[] =>
  Object.entries<ScreenEntry>(list as Record<Name, ScreenEntry>).map(([name, entry]) => (
    <Screen
      key={name}
      name={name}
      component={componentOf(entry)}
      options={entry.options}
      initialParams={entry.params}
      getId={entry.idParameter ? idFrom(entry.idParameter) : undefined}
    />
  ));
