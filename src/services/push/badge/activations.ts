import {distinctUntilChanged, filter, map} from 'rxjs';
import {applicationState$} from '@/core/applicationState';

/** Each time the application becomes active; at once when it is. */
export const activations$ = applicationState$.pipe(
  map(state => state === 'active'),
  distinctUntilChanged(),
  filter(Boolean),
);
