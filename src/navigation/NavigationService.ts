import isEqual from 'fast-deep-equal';
import {BehaviorSubject, distinctUntilChanged, map} from 'rxjs';
import {EventBus} from '@/core/flux/EventBus';
import {type NavigationState, openRoutes, stackOf} from './stackOf';

/** What the navigation container offers to code without a screen. */
export type NavigatorRef = {
  navigate(name: string, params?: object): void;
  goBack(): void;
  getRootState(): NavigationState | undefined;
  getCurrentRoute(): {name: string; params?: object} | undefined;
  addListener(event: 'state', listener: () => void): () => void;
};

export type StackChange = {previousStack?: string[]; stack?: string[]};

const CHANGED = 'changed';
const READY = 'ready';

const bus = new EventBus();
const state$ = new BehaviorSubject<NavigationState | undefined>(undefined);

/**
 * Lets services, popups and links navigate and see where the member is. A stack is a list of route
 * names, the root first and the focused screen last. Before the container exists calls do nothing.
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
    const previousStack = NavigationService.currentStack();
    state$.next(state);
    bus.emit(CHANGED, {previousStack, stack: stackOf(state)});
  },

  navigate(name: string, params: object = {}) {
    NavigationService.navigatorRef?.navigate(name, params);
  },

  pop() {
    NavigationService.navigatorRef?.goBack();
  },

  currentStack: () => stackOf(state$.value),

  getLastRoute: () => NavigationService.currentStack().at(-1) ?? '',

  /** The topmost route of that name. */
  routeInStackWithName: (name: string) =>
    openRoutes(state$.value).findLast(route => route.name === name),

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
  map(names => names.at(-1) ?? ''),
  distinctUntilChanged(),
);

/** Where the member is, as streams that begin with the current value. */
export const Navigator = {shared: () => ({stack, currentScreen})};
