import {Observable} from 'rxjs';
import {NavigationService} from '@/navigation/NavigationService';
import type {PopupParams} from '@/navigation/routeParams';
import type {RouteTaking} from '@/navigation/types';

/** For `PopupProvider`: subscribing opens the route; the stream ends when that calls `onComplete`. */
export const popup = (routeName: RouteTaking<PopupParams>) => () =>
  new Observable<boolean>(subscriber => {
    const onComplete = () => {
      subscriber.next(true);
      subscriber.complete();
    };
    NavigationService.navigate(routeName, {onComplete});
  });
