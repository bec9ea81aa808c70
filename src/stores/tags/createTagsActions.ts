/*
 * Loads and changes the member's tags on the server and hands each result to the store as a
 * partial state or a single tag. Lists go through loadList, which tracks a load state and repeats
 * failed requests; single tags are asked for once per call. Changes reach the store only after the
 * server has accepted them.
 */
import {type ApiError, api, LoadState} from '@/api';
import type {Dispatch} from '@/core/flux';
import {context} from '../context';
import {getUserId} from '../identity/getUserId';
import {fromRequest} from '../shared/fromRequest';
import {type Load, onFailure, untilAnswered} from '../shared/untilAnswered';
import type {TagList, TagsState} from './tagsState';

type Change = Dispatch<Partial<TagsState> | undefined, ApiError>;
type Answer = Promise<{data: string[]}>;

/**
 * A function, so that the member's id is read anew for each request.
 */
const tags = () => api.user(getUserId()).tags;

/**
 * Completes when a request starts and again with its answer. A failed load is repeated by itself:
 * without tags the application shows no screen.
 */
const loadList = (list: TagList, request: () => Answer, isReload = false) => {
  // For example, the list campusTags has its state in campusTagsLoadState.
  const loadStateName = `${list}LoadState` as const;
  const loadState = () => context.user.tags.store.getState()[loadStateName];
  return (dispatch: Change) => {
    // Only a fulfilled list is left alone; after a rejection, or while a request is pending, a new
    // call asks again.
    if (loadState() === LoadState.Fulfilled && !isReload) {
      dispatch(undefined);
      return;
    }
    // Runs once per attempt. Success does not call done, which ends the repetition; a failure
    // marks the list as Rejected and then calls done, so that untilAnswered asks again after 2
    // seconds, then 4, then 8, up to a minute.
    const load: Load = done => {
      dispatch.progress({[loadStateName]: LoadState.Pending});
      request().then(
        ({data}) => dispatch({[list]: data || [], [loadStateName]: LoadState.Fulfilled}),
        onFailure(error => dispatch({[loadStateName]: LoadState.Rejected}, error), done),
      );
    };
    // Under the list's name a later load of the same list takes over the repetition, while other
    // lists go on undisturbed.
    untilAnswered(load, {name: list});
  };
};

/** The questionnaire's first step waits for these tags, and nobody waits long for a silent server. */
const LONGEST_WAIT = 3000;

const loadCampusTags = () => (dispatch: Change) => {
  loadList('campusTags', () => tags().campus.get())(dispatch);
  setTimeout(() => {
    // Only the state changes here, the request goes on: an answer after 4 seconds still makes the
    // list Fulfilled. A list that was answered in time is not touched.
    if (context.user.tags.store.getState().campusTagsLoadState === LoadState.Pending) {
      dispatch.progress({campusTagsLoadState: LoadState.Rejected});
    }
  }, LONGEST_WAIT);
};

type SingleTagName =
  'verification' | 'waitList' | 'welcomeBonusTag' | 'advertisingTag' | 'appsFlyerIdTag';

/**
 * An empty list becomes null, which tells "none" from "not loaded yet".
 */
const loadSingle = (name: SingleTagName, request: Answer) =>
  fromRequest(request, ({data}): Partial<TagsState> => ({[name]: data?.[0] || null}));

/** The server takes the new list whole: one value or none. */
const saveSingle = (
  name: SingleTagName,
  value: string | null,
  request: (values: string[]) => Promise<unknown>,
) =>
  fromRequest(request(value === null ? [] : [value]), (): Partial<TagsState> => ({[name]: value}));

export const createTagsActions = () => ({
  // With reload the list is fetched even when it is already here.
  fetchUserTags: ({reload = false}: {reload?: boolean} = {}) =>
    loadList('tags', () => tags().get(), reload),
  fetchUserVowels: () => loadList('vowels', () => tags().vowels.get()),
  fetchUserExperimentTags: () => loadList('experimentTags', () => tags().experiments.get()),
  fetchUserCampusTags: loadCampusTags,

  fetchUserVerificationTag: () => loadSingle('verification', tags().verification.get()),
  fetchUserWaitListTag: () => loadSingle('waitList', tags().waitList.get()),
  fetchUserWelcomeBonusTag: () => loadSingle('welcomeBonusTag', tags().welcomeBonus.get()),
  fetchUserAdvertisingTag: () => loadSingle('advertisingTag', tags().advertising.get()),
  fetchUserAppsFlyerIdTag: () => loadSingle('appsFlyerIdTag', tags().appsFlyerId.get()),

  applyUserWaitListTag: (value: string) => {
    const {store, actions} = context.user.tags;
    // Read before the request is sent, to notice a decision that arrives while it is under way.
    const before = store.getState().waitList;
    return fromRequest(tags().waitList.put([value]), (): Partial<TagsState> | undefined => {
      // The server may have decided already, and said so before it answered.
      actions.fetchUserWaitListTag();
      // If declined has become approved meanwhile, undefined leaves that in place. If it was
      // declined again, the two look equal and the sent value is stored, until the load started
      // above brings the decision.
      return store.getState().waitList === before ? {waitList: value} : undefined;
    });
  },
  applyUserWelcomeBonusTag: (value: string) =>
    saveSingle('welcomeBonusTag', value, tags().welcomeBonus.put),
  applyAdvertisingTag: (value: string) =>
    saveSingle('advertisingTag', value, tags().advertising.put),
  // Sends an empty list and stores null.
  deleteAdvertisingTag: () => saveSingle('advertisingTag', null, tags().advertising.put),
  applyAppsFlyerIdTag: (value: string) =>
    saveSingle('appsFlyerIdTag', value, tags().appsFlyerId.put),

  // The answer's content is not used; the reducer gets the tag that was sent.
  applyExperimentTag: (tag: string) => fromRequest(tags().experiments.post(tag), () => tag),
  applyUserTag: (tag: string) => fromRequest(tags().put(tag), () => tag),
  deleteUserTag: (tag: string) => fromRequest(tags().delete(tag), () => tag),
  /** For a tag that the server is known to have set. */
  addTagToState: (tag: string) => (dispatch: Dispatch<string>) => dispatch(tag),
});
