import isEqual from 'fast-deep-equal';
import {BehaviorSubject, distinctUntilChanged, map} from 'rxjs';
import {EventBus} from '@/core/flux/EventBus';
import type {RouteName} from './routes';
import {closableStack, type NavigationState, navigatorOf, openRoutes, stackOf} from './stackOf';
import type {ParamsArgument, ParamsOf} from './types';

type NavigationAction = {type: string; payload: object; target?: string};

/** What the navigation container offers to code without a screen. */
export type NavigatorRef = {
  dispatch(action: NavigationAction): void;
  canGoBack(): boolean;
  goBack(): void;
  getRootState(): NavigationState | undefined;
  getCurrentRoute(): {name: string; params?: object} | undefined;
  addListener(event: 'state', listener: () => void): () => void;
};

export type StackChange = {previousStack?: RouteName[]; stack?: RouteName[]};

type NestedTarget = {screen?: string; params?: NestedTarget};

const CHANGED = 'changed';
const READY = 'ready';

const bus = new EventBus();
const state$ = new BehaviorSubject<NavigationState | undefined>(undefined);

/** The newest call for each route that no navigator declares yet. */
const held = new Map<string, object>();

/** The newest state, also while the screens are still being told of it. */
const currentState = () => NavigationService.navigatorRef?.getRootState() ?? state$.value;

/** A nested target opens above its navigator's first screen and closes what covers it. */
const aboveFirstScreen = (params: NestedTarget): object =>
  params.screen
    ? {initial: false, pop: true, ...params, params: aboveFirstScreen(params.params ?? {})}
    : params;

const open = (name: string, params: object) => {
  const navigator = navigatorOf(NavigationService.navigatorRef?.getRootState(), name);
  if (!navigator) {
    return false;
  }
  NavigationService.navigatorRef?.dispatch({
    type: 'NAVIGATE',
    payload: {name, params: aboveFirstScreen(params), pop: true},
    target: navigator.key,
  });
  return true;
};

const openHeld = () => {
  for (const [name, params] of [...held]) {
    if (held.get(name) === params && open(name, params)) {
      held.delete(name);
    }
  }
};

/**
 * Lets services, popups and links navigate and see where the member is. A stack is a list of route
 * names, the root first and the focused screen last.
 */
export const NavigationService = {
  navigatorRef: null as NavigatorRef | null,
  navigationState$: state$.asObservable(),
  getStackFromState: stackOf,

  /** The container's reference callback. */
  setNavigator(navigator: NavigatorRef | null) {
    NavigationService.navigatorRef = navigator;
  },

  /** The container's `onReady`. */
  onNavigatorReady() {
    NavigationService.onNavigationStateChange(NavigationService.navigatorRef?.getRootState());
    bus.emit(READY);
  },

  /** The container's `onStateChange`. */
  onNavigationStateChange(state: NavigationState | undefined) {
    const previousStack = stackOf(state$.value);
    state$.next(state);
    bus.emit(CHANGED, {previousStack, stack: stackOf(state)});
    openHeld();
  },

  /** The container does not tell of a navigator that comes later than its own route. */
  onNavigatorMounted() {
    const state = NavigationService.navigatorRef?.getRootState();
    if (isEqual(stackOf(state), stackOf(state$.value))) {
      openHeld();
    } else {
      NavigationService.onNavigationStateChange(state);
    }
  },

  /**
   * Opens a route by its name alone, or returns to it when it is open; `{screen, params}` names one
   * inside it. A route that nobody declares yet opens as soon as somebody does.
   */
  navigate<Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) {
    const given = params ?? {};
    held.delete(name);
    if (!open(name, given)) {
      held.set(name, given);
    }
  },

  /** Whether the route could be opened at once. */
  canOpen: (name: RouteName) => navigatorOf(currentState(), name) !== undefined,

  /** Forgets the calls that still wait for their route: they were meant for whoever has left. */
  dropHeldCalls: () => held.clear(),

  /** Closes the top route at once, so that a `navigate` right after it opens a fresh screen. */
  pop() {
    const target = closableStack(currentState())?.key;
    if (target) {
      NavigationService.navigatorRef?.dispatch({type: 'POP', payload: {count: 1}, target});
    }
  },

  goBack: () => NavigationService.pop(),

  currentStack: () => stackOf(currentState()),

  getLastRoute: (): RouteName | '' => NavigationService.currentStack().at(-1) ?? '',

  /** The topmost route of that name. */
  routeInStackWithName: <Name extends RouteName>(name: Name) =>
    openRoutes(currentState()).findLast(route => route.name === name) as
      | {name: Name; key?: string; params?: ParamsOf<Name>}
      | undefined,

  listen(listener: (change: StackChange) => void) {
    bus.addListener(CHANGED, listener);
    return () => NavigationService.unlisten(listener);
  },

  unlisten: (listener: (change: StackChange) => void) => bus.removeListener(CHANGED, listener),

  addOnNavigatorReadyListener: (listener: () => void) => {
    bus.addListener(READY, listener);
  },

  removeOnNavigatorReadyListener: (listener: () => void) => bus.removeListener(READY, listener),
};

const stack = state$.pipe(map(stackOf), distinctUntilChanged(isEqual));
const currentScreen = stack.pipe(
  map((names): RouteName | '' => names.at(-1) ?? ''),
  distinctUntilChanged(),
);

/** Where the member is, as streams that begin with the current value. */
export const Navigator = {shared: () => ({stack, currentScreen})};
