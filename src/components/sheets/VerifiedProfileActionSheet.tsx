import {memo, useEffect} from 'react';
import {Redevu, RedevuEvents} from '@/analytics';
import {verifiedProfileBottomActionSheetHandler} from '@/core/state';
import {useObservable} from '@/hooks/useObservable';
import {lazySheet} from './lazySheet';
import {useLastShown} from './useLastShown';

const Sheet = lazySheet(
  () => import('./VerifiedSheet').then(module => module.VerifiedSheet),
  () => verifiedProfileBottomActionSheetHandler.setHandlerState(null),
);

/** Explains the verified badge, over any screen. It is loaded when it first opens. */
export const VerifiedProfileActionSheet = memo(() => {
  const {handlerState$, handlerState, setHandlerState} = verifiedProfileBottomActionSheetHandler;
  const value = useObservable(() => handlerState$, [handlerState$], handlerState);
  const shown = useLastShown(value);

  useEffect(() => {
    if (value) {
      Redevu.trackEvent(RedevuEvents.BannerVerifiedShown, {source_from: value.place});
    }
  }, [value]);

  const closeWith = (event: RedevuEvents) => () => {
    // The button acts a moment after its press; the sheet may have been closed since.
    if (verifiedProfileBottomActionSheetHandler.handlerState) {
      setHandlerState(null);
      Redevu.trackEvent(event, {source_from: shown?.place});
    }
  };
  return (
    shown && (
      <Sheet
        isOpen={value !== null}
        isMyProfile={shown.isMyProfile}
        close={closeWith(RedevuEvents.BannerVerifiedClickClose)}
        onContinue={closeWith(RedevuEvents.BannerVerifiedClickNext)}
      />
    )
  );
});
