import type {Observable} from 'rxjs';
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
  return useObservable(stream, [selectors, name], selectors[name]);
};
