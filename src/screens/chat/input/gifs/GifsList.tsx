/*
 * Shows GIFs in two columns of uneven heights under a search header. `useGiphy` holds the results:
 * the header's searches replace them, and reaching the end of the list asks for the next page. The
 * focus of the search field belongs to the parent, and a chosen GIF is handed up to it.
 */
import {Image} from 'expo-image';
import {memo} from 'react';
import {Keyboard, View} from 'react-native';
import {TouchableOpacity} from '@/components/buttons';
import {List} from '@/components/list';
import {LabelText} from '@/components/texts';
import {bottomInset, createStyles, deviceWidth, scaleSize} from '@/core/theme';
import {strings} from '@/resources/strings';
import type {Gif} from './fetchGifs';
import {GifsHeader} from './GifsHeader';
import {useGiphy} from './useGiphy';

type GifsListProps = {
  gifSearchBarFocused: boolean;
  onGifSelected: (gif: Gif) => void;
  onSearchBarFocus: () => void;
  onSearchBarBlur: () => void;
};

const GAP = 6;
/**
 * The 32 is the list's left and right padding, 20 and 12, and must change with them. On a screen
 * 392 wide, each column gets 180 and a tile 174, which leaves the gap of 6.
 */
const itemWidth = (deviceWidth - 32) / 2 - GAP;

export const GifsList = memo((props: GifsListProps) => {
  const {gifSearchBarFocused, onGifSelected, onSearchBarFocus, onSearchBarBlur} = props;
  // The hook is called inside the memoised component, so new results render the list even when the
  // props are the same.
  const {gifs, isLoading, fetchGifsByQuery, loadMore} = useGiphy();
  return (
    <List
      testID="gifs-list"
      masonry
      numColumns={2}
      data={gifs}
      keyExtractor={gif => gif.id}
      renderItem={({item}) => <Tile gif={item} onPress={onGifSelected} />}
      ListHeaderComponent={
        <GifsHeader
          searchBarFocused={gifSearchBarFocused}
          onSearch={fetchGifsByQuery}
          onFocus={onSearchBarFocus}
          onCancel={onSearchBarBlur}
        />
      }
      ListEmptyComponent={isLoading ? undefined : ListEmptyComponent}
      // A GIF that the next search finds again must not pull the list after it.
      maintainVisibleContentPosition={{disabled: true}}
      keyboardShouldPersistTaps="always"
      contentContainerStyle={styles.content}
      onScrollBeginDrag={Keyboard.dismiss}
      onEndReachedThreshold={0.1}
      onEndReached={loadMore}
    />
  );
});

const Tile = ({gif, onPress}: {gif: Gif; onPress: (gif: Gif) => void}) => {
  // The height is known before the picture loads, so tiles do not jump. A ratio of 1.5 at a width
  // of 174 gives a height of 116.
  const shape = [styles.tile, {height: itemWidth / gif.aspectRatio}];
  // A GIF without `url` keeps its place as a plain box that cannot be pressed. `recyclingKey`
  // clears the former picture when the list reuses a tile for another GIF.
  return gif.url ? (
    <TouchableOpacity
      accessibilityLabel={`GIF: ${gif.title}`}
      style={shape}
      onPress={() => onPress(gif)}
    >
      <Image source={{uri: gif.previewUrl}} recyclingKey={gif.id} style={styles.picture} />
    </TouchableOpacity>
  ) : (
    <View style={shape} />
  );
};

/**
 * Passed to the list only when no request is running, so a first load does not claim that nothing
 * was found.
 */
const ListEmptyComponent = () => (
  <View style={styles.empty}>
    <LabelText text={strings['no-gifs-title']} />
    <LabelText size="small" type="info" text={strings['no-gifs-subtitle']} />
  </View>
);

const styles = createStyles({
  content: {paddingLeft: 20, paddingRight: 12, paddingBottom: bottomInset},
  tile: {
    width: itemWidth,
    marginBottom: GAP,
    borderRadius: scaleSize(8),
    overflow: 'hidden',
    backgroundColor: '$wildSand',
  },
  picture: {flex: 1},
  empty: {alignItems: 'center', gap: scaleSize(4), paddingTop: scaleSize(72)},
});
