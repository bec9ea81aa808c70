import {Observable} from 'rxjs';
import {NavigationService} from '@/navigation/NavigationService';
import type {PopupParams, RouteParams} from '@/navigation/routeParams';
import type {ParamsArgument} from '@/navigation/types';

type PopupRoute = {
  [Name in keyof RouteParams]: keyof PopupParams extends keyof RouteParams[Name] ? Name : never;
}[keyof RouteParams];

/** For `PopupProvider`: subscribing opens the route; the stream ends when that calls `onComplete`. */
export const popup =
  <Name extends PopupRoute>(routeName: Name, ...[params]: ParamsArgument<Name>) =>
  () =>
    new Observable<boolean>(subscriber => {
      const onComplete = () => {
        subscriber.next(true);
        subscriber.complete();
      };
      const withCompletion = [Object.assign({}, params, {onComplete})] as unknown;
      NavigationService.navigate(routeName, ...(withCompletion as ParamsArgument<Name>));
    });
