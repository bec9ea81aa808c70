/*
 * Greets the member with an animation and a few lines of text, and opens the likes tab on a press.
 * Animation, show event and tag wait until the running interactions are over, and follow only if
 * the same member is still there. The back button is disabled meanwhile, so the way on is the
 * button below.
 */
import {useEffect, useState} from 'react';
import {View} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {UserTagType} from '@/api/enumerations';
import {Button} from '@/components/buttons';
import {LabelText, TitleText} from '@/components/texts';
import {afterInteractions} from '@/core/afterInteractions';
import {Flux} from '@/core/flux';
import {
  createStyles,
  deviceHeight,
  deviceWidth,
  isWideScreen,
  scaleSizeByHeight,
  topInset,
} from '@/core/theme';
import {useDisabledBackButton} from '@/hooks/focus';
import {NavigationService} from '@/navigation/NavigationService';
import {HomeRoutes, HomeTabsRoutes} from '@/navigation/routes';
import {VectorAnimation} from '@/platform/vectorAnimation';
import {Resources} from '@/resources';
import {WaitingListHandlerService} from '@/services/waitingList/WaitingListHandlerService';
import {context} from '@/stores/context';
import {untilAnswered} from '@/stores/shared/untilAnswered';
import {BottomBar} from '../kit/BottomBar';
import {textStyles} from '../kit/textStyles';

/** From here on the member may look around while the review runs. */
const markAsInside = () => {
  const {selectors, actions} = context.user.tags;
  // A tag that is already there is not applied again when the screen is shown once more.
  if (!selectors.tags.includes(UserTagType.WLMalShown)) {
    untilAnswered(done => actions.applyUserTag(UserTagType.WLMalShown, done));
  }
};

const openLikes = () => {
  // The navigation names the tab and the screen nested in it; the event and the search tag come
  // after it.
  NavigationService.navigate(HomeTabsRoutes.LikesTab, {screen: HomeRoutes.Likes});
  Redevu.trackEvent(RedevuEvents.RegistrationWLLikeClickNext);
  WaitingListHandlerService.shared().applySearchAvailableTagIfNeeded();
};

/** The AI companion has liked a man who waits; her like leads him into the application. */
export const StartDatingScreen = () => {
  useDisabledBackButton();
  const {strings, animations} = Resources;
  // Read once and kept, so the animation gets the same source in each render even if a later read
  // would return another object.
  const [source] = useState(animations.veyaProfile);
  const [isAtRest, setAtRest] = useState(false);
  useEffect(() => {
    // Taken before the wait and asked after it: if the member has changed meanwhile, the new one
    // gets neither the animation nor the event nor the tag.
    const isSameMember = Flux.shared().followMember();
    afterInteractions(() => {
      if (isSameMember()) {
        setAtRest(true);
        Redevu.trackEvent(RedevuEvents.RegistrationWLLikeShowPage);
        markAsInside();
      }
    });
  }, []);

  return (
    <View style={styles.screen}>
      {isAtRest && (
        <VectorAnimation source={source} loop={false} resizeMode="cover" style={styles.animation} />
      )}
      <TitleText text={strings['start-dating-title']} style={textStyles.centred} />
      <BottomBar>
        <LabelText text={strings['start-dating-subtitle-1']} style={textStyles.centred} />
        <LabelText text={strings['start-dating-subtitle-2']} style={styles.lastWord} />
        <Button title={strings['start-dating-button']} onPress={openLikes} />
      </BottomBar>
    </View>
  );
};

/**
 * The animation is absolute and starts at the top edge, regardless of the padding. On a wide
 * screen it takes 70 percent of the width, so 1000 becomes 700, and alignSelf centres it.
 */
const styles = createStyles({
  screen: {
    flex: 1,
    justifyContent: 'space-between',
    paddingTop: topInset + scaleSizeByHeight(33),
    backgroundColor: '$orvelBackgroundColor',
  },
  // The drawing is wider than any phone, so it follows the height and stays clear of the texts.
  animation: {
    position: 'absolute',
    top: 0,
    alignSelf: 'center',
    width: isWideScreen ? deviceWidth * 0.7 : deviceWidth,
    height: deviceHeight,
  },
  lastWord: {marginBottom: scaleSizeByHeight(12), fontWeight: '600', textAlign: 'center'},
});
