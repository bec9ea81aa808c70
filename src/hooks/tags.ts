/*
 * Answers questions about the member's tags, experiments and advertising tag, many of them by
 * looking for one tag in a list. The `use` hooks go through `useSelector` and belong in
 * components; the `get` functions read the same selectors once, at the moment of the call, and can
 * be used anywhere.
 */
import {AdvertisingTag, ExperimentTag, LoadState, UserTagType} from '@/api/enumerations';
import {context} from '@/stores/context';
import {useSelector} from './useSelector';

/**
 * A function, so that `context` is read at each call and not while the module loads.
 */
const tagSelectors = () => context.user.tags.selectors;

const holds = (tags: readonly string[], tag: string) => tags.includes(tag);

export const useUserTags = () => useSelector(tagSelectors(), 'tags');

const useHasTag = (tag: UserTagType) => holds(useUserTags(), tag);

/** Undefined until the tags have arrived. */
const useHasLoadedTag = (tag: UserTagType) => {
  const hasTag = useHasTag(tag);
  const loadState = useSelector(tagSelectors(), 'tagsLoadState');
  // A load state other than `Fulfilled` gives undefined even when the list already holds the tag,
  // so callers must tell undefined from false.
  return loadState === LoadState.Fulfilled ? hasTag : undefined;
};

export const useIsSubscriber = () => useHasLoadedTag(UserTagType.Subscription);
export const useIsCustomer = () => useHasLoadedTag(UserTagType.Customer);
export const useIsAIUserDisabled = () => useHasLoadedTag(UserTagType.AIDisabled);

/**
 * These three skip the load state: false can also mean that the tags are not there yet.
 */
export const useIsAIUserAvailable = () => useHasTag(UserTagType.AIAvailable);
export const useIsAccountHidden = () => useHasTag(UserTagType.Hidden);
export const useIsNotificationsDisabled = () => useHasTag(UserTagType.NotificationsDisabled);

export const getIsSubscriber = () => holds(tagSelectors().tags, UserTagType.Subscription);
export const getIsAIUserAvailable = () => holds(tagSelectors().tags, UserTagType.AIAvailable);

export const useExperimentTags = () => useSelector(tagSelectors(), 'experimentTags');

export const usePremiumWithoutVozizExperiment = () =>
  holds(useExperimentTags(), ExperimentTag.E7BSubWithoutVoziz);

export const getIsPremiumWithoutVoziz = () =>
  holds(tagSelectors().experimentTags, ExperimentTag.E7BSubWithoutVoziz);

export const useAdvertisingTag = () => useSelector(tagSelectors(), 'advertisingTag');

const isAiBotFlow = (tags: readonly string[], advertisingTag: string | null | undefined) =>
  !holds(tags, UserTagType.OnboardingComplete) && advertisingTag === AdvertisingTag.AiBotFlow;

/** The member came for an AI companion and may use the application before the questionnaire's end. */
export const useIsAiBotFlow = () => {
  const tags = useUserTags();
  const advertisingTag = useAdvertisingTag();
  // An empty list lacks `OnboardingComplete` as well. Without the check on its length, a member
  // with this advertising tag who has long finished would count as being in the flow until the
  // tags came.
  return tags.length > 0 && isAiBotFlow(tags, advertisingTag);
};

/** Unlike the hook it answers before the tags have arrived. */
export const getIsAiBotFlow = () => isAiBotFlow(tagSelectors().tags, tagSelectors().advertisingTag);

export const useWaitingListTag = () => useSelector(tagSelectors(), 'waitList');
export const useCampusTags = () => useSelector(tagSelectors(), 'campusTags');
export const useIsCampusStudent = () => useCampusTags().length > 0;
