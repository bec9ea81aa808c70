import {BehaviorSubject} from 'rxjs';
import {DisplayPlace} from '../theme/displayPlace';
import {resetWithMember} from './memberValues';

type Cache = Record<string, ReadonlyMap<string, number>>;

const EMPTY_CACHE: Cache = {[DisplayPlace.Likes]: new Map(), [DisplayPlace.Feed]: new Map()};

const withEntry = (entries: ReadonlyMap<string, number> | undefined, id: string, value: number) =>
  new Map(entries).set(id, value);

/** A number per card and display place; what was never set reads as undefined. */
const makePlaceCache = () => {
  const subject = new BehaviorSubject(EMPTY_CACHE);
  resetWithMember(() => subject.next(EMPTY_CACHE));
  return {
    stream: subject.asObservable(),
    get: (place: string, id: string) => subject.value[place]?.get(id),
    set: (place: string, id: string, value: number) =>
      subject.next({...subject.value, [place]: withEntry(subject.value[place], id, value)}),
    resetCache: (place: string) => subject.next({...subject.value, [place]: new Map()}),
  };
};

const indexes = makePlaceCache();
/** Which photo or video each card showed last. */
export const profileCardIndexCache = {
  indexesCache$: indexes.stream,
  getIndexForId: indexes.get,
  setIndexForId: indexes.set,
  resetCache: indexes.resetCache,
};

const offsets = makePlaceCache();
/** How far the details of each card were scrolled. */
export const profileCardOffsetCache = {
  offsetsCache$: offsets.stream,
  getOffsetForId: offsets.get,
  setOffsetForId: offsets.set,
  resetCache: offsets.resetCache,
};

export const MatchAnimation = {NotStarted: 0, Running: 1, Finished: 2} as const;
export type MatchAnimation = (typeof MatchAnimation)[keyof typeof MatchAnimation];

const animations = new BehaviorSubject<ReadonlyMap<string, MatchAnimation>>(new Map());
/** A card that comes back goes on where its match animation was. */
export const profileCardMatchAnimationState = {
  usersCache$: animations.asObservable(),
  getAnimationStateForId: (id: string) => animations.value.get(id),
  setAnimationStateForId: (id: string, state: MatchAnimation) =>
    animations.next(new Map(animations.value).set(id, state)),
  resetCache: () => animations.next(new Map()),
};
resetWithMember(profileCardMatchAnimationState.resetCache);
