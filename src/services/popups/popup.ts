import {Observable} from 'rxjs';
import {NavigationService} from '@/navigation/NavigationService';

/** For `PopupProvider`: subscribing opens the route; the stream ends when that calls `onComplete`. */
export const popup = (routeName: string) => () =>
  new Observable<boolean>(subscriber => {
    const onComplete = () => {
      subscriber.next(true);
      subscriber.complete();
    };
    NavigationService.navigate(routeName, {onComplete});
  });
