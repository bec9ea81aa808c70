/*
 * Lists the stickers of all packs as rows of either small or large pictures and reports the id of
 * a pressed one. The packs come from the sticker store, `stickerRows` cuts each into rows, and the
 * list draws a row at a time. Small and large rows are given different item types, so a row is
 * reused only for one of its own size.
 */
import {Image} from 'expo-image';
import {memo} from 'react';
import {View} from 'react-native';
import {TouchableOpacity} from '@/components/buttons';
import {List} from '@/components/list';
import {bottomInset, createStyles, deviceWidth, scaleSize} from '@/core/theme';
import {stickerSource} from '@/core/utilities/stickerSource';
import {useStore} from '@/hooks/useStore';
import {context} from '@/stores/context';
import {getStickerNameFromId} from '../../helpers/getStickerNameFromId';
import {sidePadding} from '../inputLayout';
import {type StickerRow, stickerRows} from './stickerRows';

type Pressing = {onStickerPress: (id: string) => void};

const GAP = scaleSize(8);
/**
 * Four stickers and three gaps fill the width between the side paddings. With a screen of 400, a
 * padding of 16 and a gap of 8, that is (400 - 32 - 24) / 4 = 86.
 */
const stickerSize = (deviceWidth - 2 * sidePadding - 3 * GAP) / 4;
/**
 * Two stickers and one gap: with the same numbers (400 - 32 - 8) / 2 = 180.
 */
const stickerSizeLarge = (deviceWidth - 2 * sidePadding - GAP) / 2;

/** All packs in one list of rows, so that only the stickers in view are loaded. */
export const StickersKeyboard = memo(({onStickerPress}: Pressing) => {
  const packs = useStore(context.stickers.store, state => state.stickerPacks);
  return (
    <List
      testID="stickers-keyboard"
      data={packs.flatMap(stickerRows)}
      keyExtractor={row => row.key}
      getItemType={row => String(row.isLarge)}
      renderItem={({item}) => <Row row={item} onStickerPress={onStickerPress} />}
      keyboardShouldPersistTaps="always"
      contentContainerStyle={styles.content}
    />
  );
});

/**
 * The gaps within a full row are not set but left over by the sticker sizes, so sizes and `GAP`
 * belong together.
 */
const Row = ({row, onStickerPress}: Pressing & {row: StickerRow}) => (
  <View style={styles.row}>
    {row.stickers.map(({id, basename}) => (
      <TouchableOpacity
        key={id}
        accessibilityLabel={`Sticker: ${getStickerNameFromId(id)}`}
        onPress={() => onStickerPress(id)}
      >
        <Image
          source={{uri: stickerSource(basename)}}
          contentFit="contain"
          style={row.isLarge ? styles.large : styles.small}
        />
      </TouchableOpacity>
    ))}
  </View>
);

const styles = createStyles({
  content: {paddingHorizontal: sidePadding, paddingBottom: bottomInset + scaleSize(20)},
  row: {flexDirection: 'row', justifyContent: 'space-between', paddingBottom: GAP},
  small: {width: stickerSize, height: stickerSize},
  large: {width: stickerSizeLarge, height: stickerSizeLarge},
});
