/*
 * Wraps the account's delete request in a stream that emits undefined on success and an adapted
 * error on failure.
 */
import {catchError, defer, map, throwError} from 'rxjs';
import {api, axiosErrorAdapter} from '@/api';
import {singleton} from '@/core/singleton';

/** Deletes a member's account on the server. */
export class UserDeletion {
  static readonly shared = singleton((userId: string) => new UserDeletion(userId));

  constructor(private readonly userId: string) {}

  delete() {
    // `defer` sends nothing until somebody subscribes, and sends anew for each subscription.
    return defer(() => api.user(this.userId).delete()).pipe(
      map(() => undefined),
      catchError(error => throwError(() => axiosErrorAdapter(error))),
    );
  }
}
