import type {Ref} from 'react';
import {View} from 'react-native';
import {List} from '@/components/list';
import {appTheme, createStyles, snapIntervalOf} from '@/core/theme';
import {isAndroid} from '@/platform/device';
import {useCardHeight} from '../cardGeometry';
import {FeedListFooter} from './FeedListFooter';
import {type FeedListHandle, type FeedRow, feedIndexOf} from './feedRows';
import {MemberCard} from './MemberCard';
import type {ListHandlers} from './useListHandlers';

type FeedListProps = {
  ref: Ref<FeedListHandle>;
  handlers: ListHandlers;
  isReloading: boolean;
  /** Only the first card is drawn meanwhile: its photo shares neither script nor connection. */
  isCovered: boolean;
  onTouchStart: () => void;
  onFirstPhoto: () => void;
};

const keyOf = (row: FeedRow) => row;

/** Android's own paging lets a fling pass several cards. */
const oneCardPerFling = (height: number) => ({
  snapToInterval: snapIntervalOf(height),
  decelerationRate: 0.9,
  disableIntervalMomentum: true,
});

/** The cards, one to a page. */
export const FeedList = ({
  ref,
  handlers,
  isReloading,
  isCovered,
  onTouchStart,
  onFirstPhoto,
}: FeedListProps) => {
  const {rows, listKey, isLoadingMore, onScroll, onEndReached, onRefresh} = handlers;
  const height = useCardHeight();
  const firstIndex = feedIndexOf(0, rows);
  return (
    <View style={styles.frame} onTouchStart={onTouchStart}>
      <List
        key={listKey}
        ref={ref}
        testID="feed-list"
        data={rows}
        keyExtractor={keyOf}
        renderItem={({item, index}) => (
          <View style={{height}}>
            {(index === 0 || !isCovered) && (
              <MemberCard
                row={item}
                cardIndex={Math.max(0, firstIndex + index)}
                onPhotoLoadEnd={index === 0 ? onFirstPhoto : undefined}
              />
            )}
          </View>
        )}
        ListFooterComponent={isCovered ? null : <FeedListFooter isLoading={isLoadingMore} />}
        // The next card is drawn, and its photo loaded, a whole page before it shows.
        drawDistance={height}
        pagingEnabled
        {...(isAndroid && oneCardPerFling(height))}
        nestedScrollEnabled
        onScroll={onScroll}
        onScrollBeginDrag={onTouchStart}
        onEndReached={onEndReached}
        onEndReachedThreshold={rows.length + firstIndex > 3 ? 1 : 0.5}
        onRefresh={onRefresh}
        refreshing={isReloading}
        refreshTint={appTheme.$white}
        progressViewOffset={isAndroid ? 15 : 0}
      />
    </View>
  );
};

const styles = createStyles({frame: {flex: 1}});
