import {defer, filter, type MonoTypeOperatorFunction, takeUntil} from 'rxjs';
import {Flux} from './Flux';

/** Ends a stream with the member who was signed in when it was subscribed. */
export const untilMemberLeaves = <T>(): MonoTypeOperatorFunction<T> =>
  takeUntil(
    defer(() => {
      const {followMember, memberChanges} = Flux.shared();
      const isWanted = followMember();
      return memberChanges.pipe(filter(() => !isWanted()));
    }),
  );
