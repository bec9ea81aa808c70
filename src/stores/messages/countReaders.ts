import {defer, finalize, type Observable} from 'rxjs';

/** Tells when the last reader of a chat's stream has gone. */
export const countReaders = (onLeft: (userId: string) => void) => {
  const readers = new Map<string, number>();
  const add = (userId: string, change: number) =>
    readers.set(userId, (readers.get(userId) ?? 0) + change);
  return <T>(userId: string, stream: Observable<T>) =>
    defer(() => {
      add(userId, 1);
      return stream.pipe(
        finalize(() => {
          add(userId, -1);
          // A screen that subscribes anew goes and comes within one moment.
          setTimeout(() => readers.get(userId) === 0 && onLeft(userId));
        }),
      );
    });
};
