import type {Observable} from 'rxjs';
import type {BaseStore} from '@/core/flux/BaseStore';
import {useObservable} from './useObservable';

/** Names that have a stream beside the value. */
type Followed<S> = {
  [Name in keyof S & string]: `${Name}$` extends keyof S ? Name : never;
}[keyof S & string];

/**
 * One value of a model's selectors, kept up to date: `useSelector(context.shop.selectors,
 * 'vozizBalance')`.
 */
export const useSelector = <S extends object, Name extends Followed<S>>(
  selectors: S,
  name: Name,
): S[Name] => {
  const stream = () => (selectors as Record<string, unknown>)[`${name}$`] as Observable<S[Name]>;
  return useObservable(stream, [], selectors[name]);
};

/** A model's whole state; better one value where that is enough. */
export const useStoreState = <State extends object>(store: BaseStore<State>): State =>
  useObservable(() => store.rxState(), [], store.getState());
