import {defer, map} from 'rxjs';
import {Navigator} from '@/navigation/NavigationService';
import {HomeRoutes} from '@/navigation/routes';

export const isOnFeed$ = defer(() => Navigator.shared().currentScreen).pipe(
  map(screen => screen === HomeRoutes.Feed),
);
