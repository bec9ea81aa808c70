import {useEffect, useRef, useState} from 'react';
import {Flux, finished} from '@/core/flux';
import {ignoreFailure} from '@/core/guard';
import {MatchAnimation} from '@/core/state';
import {useEffectEvent} from '@/hooks/useEffectEvent';
import {useStore} from '@/hooks/useStore';
import {context} from '@/stores/context';
import {useCardAnimation} from './useCardAnimation';

const REST_AFTER_HEARTS = 200;
/** The hearts take under three seconds; a player that failed to load never reports their end. */
const LONGEST_HEARTS = 4000;

/** What follows a like that is returned: the turn, the hearts, and the match in the store. */
export const useMutualLike = (userId: string) => {
  const isMatched = useStore(context.likes.store, state => Boolean(state.matchesIds.get(userId)));
  const likesMe = useStore(context.likes.store, state => Boolean(state.likedMeIds.get(userId)));
  const {animationProgress, animateCard, resetCard, ...faces} = useCardAnimation(userId);
  const [haveHeartsEnded, setHeartsEnded] = useState(false);
  const [isFlipDone, setFlipDone] = useState(false);
  const [isStillSignedIn] = useState(() => Flux.shared().followMember());
  const isOpen = useRef(true);
  const hasTurned = animationProgress !== MatchAnimation.NotStarted;
  const isBackShown = hasTurned && !isFlipDone;

  const recordMatch = () => {
    if (isStillSignedIn()) {
      context.likes.actions.addUserToMatchesId({userId});
    }
  };

  const showFront = useEffectEvent(() => {
    recordMatch();
    resetCard();
    setFlipDone(true);
  });
  useEffect(() => {
    if (isBackShown) {
      const timer = setTimeout(
        () => showFront(),
        haveHeartsEnded ? REST_AFTER_HEARTS : LONGEST_HEARTS,
      );
      return () => clearTimeout(timer);
    }
  }, [isBackShown, haveHeartsEnded]);

  const leave = useEffectEvent(() => isBackShown && recordMatch());
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
      leave();
    };
  }, []);

  const isLikedBack = () => Boolean(context.likes.selectors.likedMeIds.get(userId));
  const onLikeSuccess = async () => {
    // What was asked when the popup opened may still be on its way, or lost.
    if (!isLikedBack()) {
      await finished(done => context.likes.actions.checkForTags(userId, done)).catch(ignoreFailure);
    }
    if (!isLikedBack() || hasTurned) {
      return;
    }
    if (isOpen.current) {
      animateCard();
    } else {
      recordMatch();
    }
  };

  return {
    ...faces,
    hasTurned,
    /** Ready behind the card of whoever may become a match. */
    hasBack: isBackShown || (likesMe && !isMatched),
    isBackShown,
    // The server may tell of the match while the front is still in sight.
    shouldShowMatch: hasTurned ? animationProgress === MatchAnimation.Finished : isMatched,
    onLikeSuccess,
    onHeartsEnd: () => setHeartsEnded(true),
  };
};
