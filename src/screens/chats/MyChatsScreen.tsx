/*
 * Puts the list of chats under a header that follows its scrolling. useChatsList supplies the ids
 * and the loading state, and from these the screen picks a failure notice, a placeholder or the
 * list. The rows get nothing but a user id and look up their own contact. Pulling the list down
 * and retrying after a failure both call the same refresh.
 */
import {useRef} from 'react';
import {StyleSheet, View} from 'react-native';
import {GradientBackground} from '@/components/GradientBackground';
import {List, type ListHandle, LoadFailure} from '@/components/list';
import {HEADER_HEIGHT_WITH_INSET, scaleSize} from '@/core/theme';
import {useListScrollToTopOnTabPress} from '@/hooks/focus';
import {useScrollForHeaderAndTabBar} from '@/hooks/useScrollForHeaderAndTabBar';
import {tabBarHeightWithOffset} from '@/navigation/home/tabBarStyles';
import {strings} from '@/resources/strings';
import {
  BannerDisplayPlace,
  BannerModerationInProgress,
} from '@/screens/feed/banners/BannerModerationInProgress';
import {LeavingHeader} from '@/screens/memberRows/LeavingHeader';
import {EmptyListPlaceholder} from './EmptyListPlaceholder';
import {ChatRow} from './row/ChatRow';
import {useChatsList} from './useChatsList';

/**
 * This and renderRow live outside the component, so the list gets the same functions at each
 * render and has no reason to draw its rows again.
 */
const keyOf = (userId: string) => userId;
const renderRow = ({item}: {item: string}) => <ChatRow userId={item} />;

/** The member's conversations. */
export const MyChatsScreen = () => {
  // A failure takes the screen over only while there are no rows. With chats already listed, a
  // failed refresh leaves them in place.
  const {userIds, isEmpty, hasFailed, isInModeration, isRefreshing, refresh} = useChatsList();
  const {animatedScrollOffsetY, scrollHandler} = useScrollForHeaderAndTabBar(!isEmpty);
  // Null while the failure notice or the placeholder stands in for the list.
  const list = useRef<ListHandle<string>>(null);
  useListScrollToTopOnTabPress(list);

  return (
    <View style={styles.screen}>
      <GradientBackground style={StyleSheet.absoluteFill} />
      <LeavingHeader
        title={strings['my-chats-screen-title']}
        animatedScrollOffsetY={animatedScrollOffsetY}
        followsPull
      />
      {isEmpty && hasFailed ? (
        <LoadFailure style={styles.screen} onRetry={refresh} />
      ) : isEmpty ? (
        <EmptyListPlaceholder />
      ) : (
        <List
          ref={list}
          testID="chats-list"
          data={userIds}
          keyExtractor={keyOf}
          renderItem={renderRow}
          ListHeaderComponent={
            isInModeration ? <BannerModerationInProgress place={BannerDisplayPlace.Chats} /> : null
          }
          ListHeaderComponentStyle={styles.banner}
          contentContainerStyle={styles.content}
          refreshing={isRefreshing}
          onRefresh={refresh}
          progressViewOffset={HEADER_HEIGHT_WITH_INSET}
          onScroll={scrollHandler}
        />
      )}
    </View>
  );
};

/**
 * The list runs beneath the header and the tab bar. Its paddings let the first row start below the
 * one and the last row scroll clear of the other.
 */
const styles = StyleSheet.create({
  screen: {flex: 1},
  banner: {paddingHorizontal: scaleSize(16)},
  content: {
    paddingTop: HEADER_HEIGHT_WITH_INSET,
    paddingBottom: tabBarHeightWithOffset + scaleSize(20),
  },
});
