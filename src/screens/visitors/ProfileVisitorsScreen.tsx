import {useEffect, useRef} from 'react';
import {StyleSheet, View} from 'react-native';
import {RedevuEvents} from '@/analytics';
import {GradientBackground} from '@/components/GradientBackground';
import {ActivityIndicatorLottie} from '@/components/indicators';
import {List, ListFooter, type ListHandle, LoadFailure, useRowByRow} from '@/components/list';
import {createStyles, HEADER_HEIGHT_WITH_INSET, scaleSize} from '@/core/theme';
import {useIsWaitingListBlocked} from '@/hooks/access';
import {useListScrollToTopOnTabPress} from '@/hooks/focus';
import {useIsAiBotFlow} from '@/hooks/tags';
import {useEffectEvent} from '@/hooks/useEffectEvent';
import {useScrollForHeaderAndTabBar} from '@/hooks/useScrollForHeaderAndTabBar';
import {tabBarHeightWithOffset} from '@/navigation/home/tabBarStyles';
import type {ScreenProps} from '@/navigation/types';
import {Resources} from '@/resources';
import {strings} from '@/resources/strings';
import {createCardShowTracker} from '@/screens/memberRows/createCardShowTracker';
import {LeavingHeader} from '@/screens/memberRows/LeavingHeader';
import {AiBotFlowEmptyListPlaceholder} from '@/screens/memberRows/placeholders/AiBotFlowEmptyListPlaceholder';
import {EmptyListPlaceholder} from '@/screens/memberRows/placeholders/EmptyListPlaceholder';
import {usePauseOnRowMoves} from '@/screens/memberRows/usePauseOnRowMoves';
import {BannerAttractVisitorsSmall} from './BannerAttractVisitorsSmall';
import {useVisitorsList} from './useVisitorsList';
import {useVisitorsVisit} from './useVisitorsVisit';
import {VisitorRow} from './VisitorRow';

const keyOf = (userId: string) => userId;
const renderVisitor = ({item, index}: {item: string; index: number}) => (
  <VisitorRow userId={item} rowIndex={index} />
);
const Gap = () => <View style={styles.gap} />;
const handleItemAppeared = createCardShowTracker(RedevuEvents.VisitorsCardShow);

/** Who has opened the member's profile. */
export const ProfileVisitorsScreen = ({route, navigation}: ScreenProps<'ProfileVisitors'>) => {
  const {ids, isReloading, hasFailed, nextPage, reload, loadMore} = useVisitorsList();
  const isAiBotFlow = useIsAiBotFlow();
  const isBlocked = useIsWaitingListBlocked();
  const hasList = !isAiBotFlow && !isBlocked && ids.length > 0;
  const {animatedScrollOffsetY, scrollHandler} = useScrollForHeaderAndTabBar(hasList);
  const list = useRef<ListHandle<string>>(null);
  useListScrollToTopOnTabPress(list);
  const {rows, isWhole} = useRowByRow(ids);
  usePauseOnRowMoves(rows);
  useVisitorsVisit();

  const scrollToTop = () => list.current?.scrollToOffset({offset: 0, animated: true});
  const refresh = () => reload().then(scrollToTop);

  const triggerRefresh = route.params?.triggerRefresh;
  const onTrigger = useEffectEvent(() => {
    refresh();
    scrollToTop();
    navigation.setParams({triggerRefresh: false});
  });
  useEffect(() => {
    if (triggerRefresh) {
      onTrigger();
    }
  }, [triggerRefresh]);

  const placeholder = isAiBotFlow ? (
    <AiBotFlowEmptyListPlaceholder
      picture={Resources.images.aiBotFlowEmptyListImage()}
      top={HEADER_HEIGHT_WITH_INSET}
      clickEvent={RedevuEvents.OnlyAiProfileVisitorsClickStart}
    />
  ) : hasFailed && !isBlocked ? (
    isReloading ? (
      <ActivityIndicatorLottie size="large" />
    ) : (
      <LoadFailure style={styles.screen} onRetry={refresh} />
    )
  ) : (
    <EmptyListPlaceholder list="profileVisitors" />
  );

  return (
    <View style={styles.screen}>
      <GradientBackground style={StyleSheet.absoluteFill} />
      <LeavingHeader
        title={strings['profile-visitors-screen-title']}
        animatedScrollOffsetY={animatedScrollOffsetY}
      />
      {hasList ? (
        <List
          ref={list}
          testID="visitors-list"
          data={rows}
          keyExtractor={keyOf}
          renderItem={renderVisitor}
          ItemSeparatorComponent={Gap}
          ListHeaderComponent={
            <>
              {hasFailed && !isReloading && <LoadFailure onRetry={refresh} />}
              <BannerAttractVisitorsSmall />
            </>
          }
          ListFooterComponent={<ListFooter nextPage={nextPage} onRetry={loadMore} />}
          contentContainerStyle={styles.content}
          refreshing={isReloading}
          progressViewOffset={HEADER_HEIGHT_WITH_INSET}
          onRefresh={refresh}
          onEndReached={isWhole ? loadMore : undefined}
          onEndReachedThreshold={0.7}
          onScroll={scrollHandler}
          onViewableItemsChanged={handleItemAppeared}
        />
      ) : (
        placeholder
      )}
    </View>
  );
};

const styles = createStyles({
  screen: {flex: 1, justifyContent: 'center'},
  content: {
    paddingTop: HEADER_HEIGHT_WITH_INSET + scaleSize(10),
    paddingBottom: tabBarHeightWithOffset + scaleSize(20),
  },
  gap: {height: scaleSize(34)},
});
