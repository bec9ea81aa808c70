/*
 * Chooses what the likes screen shows: a placeholder for the AI bot flow, the list with its tabs,
 * a load failure, or the empty placeholder. One `likes` object from `useLikesList` feeds both the
 * tabs and the list. One `scroll` object links the two as well: the list writes its offset through
 * the scroll handler, and the header reads it to move along.
 */
import {StyleSheet, View} from 'react-native';
import {RedevuEvents} from '@/analytics';
import {GradientBackground} from '@/components/GradientBackground';
import {LoadFailure} from '@/components/list';
import {useIsAiBotFlow} from '@/hooks/tags';
import {useScrollForHeaderAndTabBar} from '@/hooks/useScrollForHeaderAndTabBar';
import {isBrowser} from '@/platform/isBrowser';
import {Resources} from '@/resources';
import {AiBotFlowEmptyListPlaceholder} from '@/screens/memberRows/placeholders/AiBotFlowEmptyListPlaceholder';
import {EmptyListPlaceholder} from '@/screens/memberRows/placeholders/EmptyListPlaceholder';
import {LikesScreenHeader} from './header/LikesScreenHeader';
import {ScreenTabBar} from './header/ScreenTabBar';
import {LikesListSmallCards} from './LikesListSmallCards';
import {useLikesList} from './useLikesList';
import {useLikesVisit} from './useLikesVisit';

/** Who likes the member. */
export const LikesListScreen = () => {
  const likes = useLikesList();
  const isAiBotFlow = useIsAiBotFlow();
  // A failure takes the whole screen only when there are no likes. With rows already there
  // `hasList` stays true, and the list reports the failure above them.
  const hasList = !isAiBotFlow && !likes.isEmpty;
  const scroll = useScrollForHeaderAndTabBar(hasList);
  useLikesVisit();

  // This return comes after the last hook, so the order of hooks stays the same when the flag
  // changes between renders.
  if (isAiBotFlow) {
    return (
      <AiBotFlowEmptyListPlaceholder
        picture={Resources.images.aiBotFlowEmptyListImage2()}
        clickEvent={RedevuEvents.OnlyAiLikedYouClickStart}
      />
    );
  }
  return (
    <View style={styles.screen}>
      <GradientBackground style={StyleSheet.absoluteFill} />
      <LikesScreenHeader animatedScrollOffsetY={scroll.animatedScrollOffsetY}>
        {hasList && <ScreenTabBar activeTab={likes.activeTab} onTabChange={likes.changeTab} />}
      </LikesScreenHeader>
      {hasList ? (
        <LikesListSmallCards likes={likes} scroll={scroll} />
      ) : likes.hasFailed ? (
        <LoadFailure style={styles.screen} onRetry={likes.reload} />
      ) : (
        <EmptyListPlaceholder list="likes" />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  // The list hangs over the lower edge, and a browser scrolls what is only hidden to show a focus.
  screen: {flex: 1, overflow: (isBrowser ? 'clip' : 'hidden') as 'hidden'},
});
