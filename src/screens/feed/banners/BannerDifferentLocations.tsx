/*
 * Slides a notice in when `feedBannerDifferentLocations` gets a display type, and puts it away
 * after a hold or a swipe up. The shared state says whether the banner is shown, while the local
 * `written` remembers which text to draw, so the two end at different times.
 */
import {useEffect, useState} from 'react';
import {View} from 'react-native';
import {RedevuEvents} from '@/analytics';
import {LabelText} from '@/components/texts';
import {feedBannerDifferentLocations} from '@/core/state';
import {createStyles, scaleSize} from '@/core/theme';
import {useSelector} from '@/hooks/useSelector';
import {Resources} from '@/resources';
import {createShownTracker} from './createShownTracker';
import {SLIDE_DURATION, SlidingBanner} from './SlidingBanner';

/**
 * Counted from the end of the slide in, so the type is cleared after 300 + 3000 = 3300 ms.
 */
const HOLD = 3000;

/**
 * The keys are the display types that the shared state can hold besides null.
 */
const KINDS = {
  emptyCurrent: {text: 'banner-empty-current', event: RedevuEvents.SerpBannerExploreVRShowPage},
  fartherAway: {text: 'banner-farther-away', event: RedevuEvents.SerpBannerMoreDistanceShowPage},
} as const;

/**
 * One tracker serves both kinds, so a change from one to the other within a second sends one
 * report.
 */
const trackShown = createShownTracker();
const putAway = () => feedBannerDifferentLocations.setDisplayType(null);

/** Says for three seconds that the search has gone beyond the member's distance. */
export const BannerDifferentLocations = () => {
  const type = useSelector(feedBannerDifferentLocations, 'displayType');
  // The text stays while the banner slides out.
  const [written, setWritten] = useState(type);
  // Set during the render, not in an effect, so the banner never slides in empty or with the
  // former text. The comparison stops the loop.
  if (type && type !== written) {
    setWritten(type);
  }

  useEffect(() => {
    if (type) {
      trackShown(KINDS[type].event);
    }
    // With a type the timer starts the way out; without one it removes the text once the banner
    // has slid away. A new type cancels the pending timer, so the former one can neither shorten
    // its hold nor wipe its text.
    const timer = type
      ? setTimeout(putAway, SLIDE_DURATION + HOLD)
      : setTimeout(() => setWritten(null), SLIDE_DURATION);
    return () => clearTimeout(timer);
  }, [type]);

  return (
    <SlidingBanner isShown={type !== null} onSwipeUp={putAway}>
      {written && (
        <View role="status" style={styles.panel}>
          <LabelText
            size="small"
            text={Resources.strings[KINDS[written].text]}
            style={styles.text}
          />
        </View>
      )}
    </SlidingBanner>
  );
};

const styles = createStyles({
  panel: {padding: scaleSize(16), borderRadius: 14, backgroundColor: '$frenchLilacLight4'},
  text: {textAlign: 'center', fontWeight: '600'},
});
