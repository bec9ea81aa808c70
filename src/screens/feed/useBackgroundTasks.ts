import {type RefObject, useEffect, useRef} from 'react';
import {FilterLocation} from '@/api/enumerations';
import {actionButtonSparkTrigger} from '@/core/state';
import {feedTopRequest} from '@/core/utilities/tabBarTabPressHandler';
import {useIsLocationEnabled} from '@/hooks/access';
import {useListScrollToTopOnTabPress} from '@/hooks/focus';
import {useIsAIUserDisabled, useIsSubscriber} from '@/hooks/tags';
import {useEffectEvent} from '@/hooks/useEffectEvent';
import {AIUserAvailabilityService} from '@/services/aiUser/AIUserAvailabilityService';
import {NonBinaryDisclaimerPopupService} from '@/services/nonBinaryDisclaimer/NonBinaryDisclaimerPopupService';
import {context} from '@/stores/context';
import type {FeedListHandle} from './list/feedRows';

/** A flag is unknown at first and while it is read again; it is compared with the last known. */
const useOnSwitch = (flag: boolean | undefined, onSwitch: (flag: boolean) => void) => {
  const known = useRef(flag);
  const tell = useEffectEvent(onSwitch);
  useEffect(() => {
    if (flag === undefined) {
      return;
    }
    if (known.current === !flag) {
      tell(flag);
    }
    known.current = flag;
  }, [flag]);
};

type Options = {
  isFocused: boolean;
  listRef: RefObject<FeedListHandle | null>;
  onRefresh: () => void;
};

/** What the feed does about changes elsewhere, whichever of its views shows. */
export const useBackgroundTasks = ({isFocused, listRef, onRefresh}: Options) => {
  useEffect(() => NonBinaryDisclaimerPopupService.shared().setShouldDisplay(false), []);

  useOnSwitch(useIsSubscriber(), onRefresh);

  useOnSwitch(useIsLocationEnabled(), isEnabled =>
    context.filters.actions.saveFilters({
      virtualLocation: isEnabled ? FilterLocation.Current : FilterLocation.Virtual,
    }),
  );

  useOnSwitch(useIsAIUserDisabled(), () => {
    if (AIUserAvailabilityService.shared().couldMakeSearchRequest) {
      onRefresh();
      listRef.current?.scrollToOffset({offset: 0, animated: true});
    }
  });

  useEffect(() => {
    if (!isFocused) {
      actionButtonSparkTrigger.setUserId(null);
    }
  }, [isFocused]);

  useListScrollToTopOnTabPress(listRef);
  useListScrollToTopOnTabPress(listRef, feedTopRequest);
};
