import {BehaviorSubject, type Observable} from 'rxjs';
import {resetWithMember} from './memberValues';

export type ValueHolder<Name extends string, Value> = {
  readonly [K in Name]: Value;
} & {
  readonly [K in `${Name}$`]: Observable<Value>;
} & {
  readonly [K in `set${Capitalize<Name>}`]: (value: Value) => void;
};

/**
 * State that several features share and no store owns: `valueHolder('step', 1)` has `step`, the
 * stream `step$` and `setStep`. Every set is published, equal values too. When a member leaves it
 * returns to its first value, unless it is about the device.
 */
export const valueHolder = <Name extends string, Value>(
  name: Name,
  initial: Value,
  {isOfDevice = false} = {},
) => {
  const subject = new BehaviorSubject(initial);
  if (!isOfDevice) {
    resetWithMember(() => subject.value !== initial && subject.next(initial));
  }
  return Object.defineProperties({} as ValueHolder<Name, Value>, {
    [name]: {get: () => subject.value, enumerable: true},
    [`${name}$`]: {value: subject.asObservable()},
    [`set${name.charAt(0).toUpperCase()}${name.slice(1)}`]: {
      value: (value: Value) => subject.next(value),
    },
  });
};
