import {AdvertisingTag, UserTagType} from '@/api/enumerations';
import {useAdvertisingTag, useUserTags} from '@/hooks/tags';

export const useHasSeenFeed = () => useUserTags().includes(UserTagType.WLMalShown);

/** The member may look around the application while the review runs. */
export const useIsInsideApp = () => {
  const hasSeenFeed = useHasSeenFeed();
  const advertisingTag = useAdvertisingTag();
  return hasSeenFeed || advertisingTag === AdvertisingTag.AiBotFlow;
};
