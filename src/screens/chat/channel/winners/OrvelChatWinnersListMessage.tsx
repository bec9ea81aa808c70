/*
 * Lists the winners from a post's meta, with an optional header above and up to two footers below.
 * Header and footers that are missing or empty are left out.
 */
import {memo} from 'react';
import {View} from 'react-native';
import {LabelText} from '@/components/texts';
import {createStyles, deviceWidth, scaleSize} from '@/core/theme';
import {DailyDropWinner} from '@/screens/dailyDrop/join/DailyDropWinner';
import type {ChannelMessage} from '@/stores/orvelChat/orvelChatState';

export const OrvelChatWinnersListMessage = memo(
  ({orvelChatMessage: {meta}}: {orvelChatMessage: ChannelMessage}) => {
    // A missing list counts as an empty one, so the header and footers can still show.
    const {winners = [], winnersListHeader, notAllPrizesFooter, winnersListFooter} = meta;
    // Boolean keeps an empty text from being rendered itself, since React Native allows text only
    // inside a Text. The border is left off the last winner: of three, those at places 0 and 1
    // have it.
    return (
      <View style={styles.block}>
        {Boolean(winnersListHeader) && <LabelText text={winnersListHeader} style={styles.header} />}
        <View style={styles.winners}>
          {winners.map((winner, place) => (
            <DailyDropWinner key={place} winner={winner} showBorder={place < winners.length - 1} />
          ))}
        </View>
        {Boolean(notAllPrizesFooter) && <LabelText text={notAllPrizesFooter} />}
        {Boolean(winnersListFooter) && <LabelText text={winnersListFooter} />}
      </View>
    );
  },
);

const styles = createStyles({
  block: {width: Math.round(deviceWidth - scaleSize(54)), padding: scaleSize(16)},
  header: {marginBottom: scaleSize(16)},
  winners: {marginBottom: scaleSize(14)},
});
