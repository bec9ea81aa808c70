/*
 * Ties the tag actions, the reducers and the realtime events to one store and offers selectors on
 * it. Results of loads and of single-tag changes are merged as partial states, while adding or
 * removing one tag goes through reducers that work on the list. Events use the same reducers where
 * they can, so a tag ends up the same whether the member or the server set it.
 */
import {WsEventType} from '@/api/realtime/wsEventType';
import {byValue, defineModel, Flux, selectorsOf} from '@/core/flux';
import {WaitingListModel} from '../waitingList/createWaitingListModel';
import {createTagsActions} from './createTagsActions';
import {
  initialTagsState,
  ownTagOf,
  withChange,
  withExperimentTag,
  withMixedTags,
  withoutTag,
  withTag,
} from './tagsState';

const TagsModel = defineModel({
  name: 'tags',
  state: initialTagsState,
  actions: createTagsActions,
  on: {
    fetchUserTags: withChange,
    fetchUserVowels: withChange,
    fetchUserExperimentTags: withChange,
    fetchUserCampusTags: withChange,
    fetchUserVerificationTag: withChange,
    fetchUserWaitListTag: withChange,
    fetchUserWelcomeBonusTag: withChange,
    fetchUserAdvertisingTag: withChange,
    fetchUserAppsFlyerIdTag: withChange,
    applyUserWaitListTag: withChange,
    applyUserWelcomeBonusTag: withChange,
    applyAdvertisingTag: withChange,
    deleteAdvertisingTag: withChange,
    applyAppsFlyerIdTag: withChange,
    applyExperimentTag: withExperimentTag,
    applyUserTag: withTag,
    deleteUserTag: withoutTag,
    addTagToState: withTag,
  },
  loads: {
    // Each entry points to the field that its load fills.
    fetchUserTags: state => state.tags,
    fetchUserExperimentTags: state => state.experimentTags,
    fetchUserCampusTags: state => state.campusTags,
    fetchUserVerificationTag: state => state.verification,
    fetchUserWaitListTag: state => state.waitList,
    fetchUserWelcomeBonusTag: state => state.welcomeBonusTag,
    fetchUserAdvertisingTag: state => state.advertisingTag,
    fetchUserAppsFlyerIdTag: state => state.appsFlyerIdTag,
  },
  events: {
    // For a tag that is not the member's own, ownTagOf gives undefined, and the reducer then
    // returns the state as it was.
    [WsEventType.UserTagSet]: (state, change) => withTag(state, ownTagOf(change)),
    // The same test of ownership as for setting: another member's lost tag must not remove the own
    // one of the same name.
    [WsEventType.UserTagUnset]: (state, change) => withoutTag(state, ownTagOf(change)),
    [WsEventType.UserVerificationTagReplaced]: (_state, {tags}) => ({verification: tags?.[0]}),
    // An empty list means that the member has no such tag. That is stored as null, because
    // undefined stands for a value not loaded yet.
    [WsEventType.UserWaitListTagReplaced]: (_state, {tags}) => ({waitList: tags?.[0] ?? null}),
    [WsEventType.UserWelcomeBonusTagReplaced]: (_state, {tags}) => ({welcomeBonusTag: tags?.[0]}),
    [WsEventType.UserAdvertisingTagReplaced]: (_state, {tags}) => ({advertisingTag: tags?.[0]}),
    [WsEventType.UserTagRegistrationCompleted]: withMixedTags,
    [WsEventType.UserTagGenderInitiated]: withMixedTags,
    [WsEventType.UserTagFirstSearchCompleted]: withMixedTags,
  },
});

/** What the server notes about the member; much of the application goes by it. */
export const createTagsModel = () => {
  // It has to hear of a decision first: with the old step a decline would look like a review.
  Flux.shared().get(WaitingListModel);
  const {store, actions} = Flux.shared().get(TagsModel);
  // The reducer withTag builds a new array even for a tag that is already held, so the lists go
  // through byValue; load states and single tags are plain values.
  const selectors = selectorsOf(store, {
    tags: byValue(state => state.tags),
    // Needed beside the list, since an empty list alone does not tell whether it has been loaded.
    tagsLoadState: state => state.tagsLoadState,
    experimentTags: byValue(state => state.experimentTags),
    experimentTagsLoadState: state => state.experimentTagsLoadState,
    campusTags: byValue(state => state.campusTags),
    campusTagsLoadState: state => state.campusTagsLoadState,
    vowels: byValue(state => state.vowels),
    verification: state => state.verification,
    // Three cases to tell apart: undefined before the first load, null for no tag, otherwise the
    // tag.
    waitList: state => state.waitList,
    welcomeBonusTag: state => state.welcomeBonusTag,
    advertisingTag: state => state.advertisingTag,
    appsFlyerIdTag: state => state.appsFlyerIdTag,
  });
  return {store, actions, selectors};
};
