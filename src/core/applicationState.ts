import {AppState, type AppStateStatus} from 'react-native';
import {Observable} from 'rxjs';

/** "active", "inactive" or "background": the current state at once, then every change. */
export const applicationState$ = new Observable<AppStateStatus>(subscriber => {
  subscriber.next(AppState.currentState);
  const listener = AppState.addEventListener('change', state => subscriber.next(state));
  return () => listener.remove();
});
