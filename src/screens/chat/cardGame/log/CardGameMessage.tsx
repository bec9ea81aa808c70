/*
 * Chooses how one move appears in the log. An invitation goes to its own component, another move
 * that is folded away gives nothing, and the rest become a status line if lineOf finds one, or
 * else a card. A lost move is dimmed and gets the undelivered label and button below it.
 */
import {type StyleProp, View, type ViewStyle} from 'react-native';
import {createStyles, scaleSize} from '@/core/theme';
import {NotDeliveredButton} from '../../messages/delivery/NotDeliveredButton';
import {NotDeliveredLabel} from '../../messages/delivery/NotDeliveredLabel';
import {CardGameStartMessage} from './CardGameStartMessage';
import {CardGameStatusMessage} from './CardGameStatusMessage';
import {GameCardWithStatus} from './GameCardWithStatus';
import {isFoldedAway, isInvitation, type LoggedMove, lineOf} from './moveLook';

type CardGameMessageProps = LoggedMove & {
  name?: string;
  /** The row's spacing, which a move that shows nothing must not take. */
  style?: StyleProp<ViewStyle>;
};

/** A move in the log: nothing, the other member's invitation, a line or a card. */
export const CardGameMessage = ({name, style, ...move}: CardGameMessageProps) => {
  const {message, nextCardMessage, isLost} = move;
  const isFolded = isFoldedAway(move);
  // Has to stay ahead of the folded check: the invitation receives isFolded to animate itself
  // away, and returning null here would unmount it first.
  if (isInvitation(move)) {
    return (
      <CardGameStartMessage
        message={message}
        name={name}
        showActions={!nextCardMessage}
        isFolded={isFolded}
        style={style}
      />
    );
  }
  if (isFolded) {
    return null;
  }
  const line = lineOf(move);
  return (
    <View testID={`message-${message.tag}`} style={style}>
      <View style={isLost && styles.lost}>
        {line ? (
          <CardGameStatusMessage status={line} name={name} />
        ) : (
          <GameCardWithStatus move={move} name={name} />
        )}
      </View>
      {isLost && (
        <View style={styles.failure}>
          <NotDeliveredLabel />
          <NotDeliveredButton message={message} />
        </View>
      )}
    </View>
  );
};

/**
 * The failure row is a sibling of the dimmed view, not its child, so it keeps its full strength.
 */
const styles = createStyles({
  lost: {opacity: 0.5},
  failure: {flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-end', gap: scaleSize(4)},
});
