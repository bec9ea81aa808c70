import {Redevu, type RedevuEvents} from '@/analytics';
import {useIsVozizBalanceKnown, useLikesBenefitPackage} from '@/hooks/benefits';
import {useScreenEnd} from '@/hooks/useScreenEnd';
import {strings, type TextKey} from '@/resources/strings';
import {context} from '@/stores/context';
import {useShownEvent} from '../useShownEvent';

type LikesOffer = {
  /** Takes the number of likes and their price. */
  text: TextKey;
  showEvent: RedevuEvents;
  backEvent: RedevuEvents;
  onCancelOrError?: () => void;
};

const USUAL_COUNT = 30;

/** What both offers of more likes say, and how they answer whoever waits with a refused like. */
export const useLikesOffer = ({text, showEvent, backEvent, onCancelOrError}: LikesOffer) => {
  const {price, benefits} = useLikesBenefitPackage();
  const isBalanceKnown = useIsVozizBalanceKnown();
  useShownEvent(showEvent);
  const end = useScreenEnd(() => {
    onCancelOrError?.();
    Redevu.trackEventLazy(backEvent);
  });
  const subtitle = strings.formatString(
    strings[text],
    benefits?.likes || USUAL_COUNT,
    price ?? '…',
  );
  return {
    subtitle,
    // The start asks for both until they come.
    isLoading: price === undefined || !isBalanceKnown,
    /** By the balance of the press: it may have changed since the offer was opened. */
    canAfford: () => context.shop.selectors.vozizBalance >= (price ?? Infinity),
    end,
  };
};
