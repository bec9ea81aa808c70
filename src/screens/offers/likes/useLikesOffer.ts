import {Redevu, type RedevuEvents} from '@/analytics';
import {useIsVozizBalanceKnown, useLikesBenefitPackage} from '@/hooks/benefits';
import {useScreenEnd} from '@/hooks/useScreenEnd';
import {strings, type TextKey} from '@/resources/strings';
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
  // The start asks for the packages until they come.
  return {subtitle, price, isLoading: price === undefined || !isBalanceKnown, end};
};
