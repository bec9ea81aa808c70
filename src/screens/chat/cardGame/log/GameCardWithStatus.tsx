/*
 * Joins a move's card with its open state, its badge and the status line below. The open state
 * starts from cardGameMessagesState and becomes true by a press or through the move's flags, never
 * false again. One effect answers a fresh opening with haptics and a tracked view, while another
 * records the message id, so that a later mount starts with the card open.
 */
import {useEffect, useState} from 'react';
import {Keyboard, View} from 'react-native';
import {createStyles, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {triggerHapticFeedback} from '@/core/utilities/triggerHapticFeedback';
import {useEffectEvent} from '@/hooks/useEffectEvent';
import {cardGameTracker} from '@/services/cardGame/cardGameTracker';
import {selectCardGameShirt} from '../../helpers/cardShirts';
import {peerOf} from '../../messageActions';
import {TurnBadge} from '../TurnBadge';
import {CardGameStatusMessage, CardGameTextStatus} from './CardGameStatusMessage';
import {cardGameMessagesState} from './cardGameMessagesState';
import {GameCard} from './GameCard';
import {cardFlags, type LoggedMove, printOf} from './moveLook';

/**
 * The member's turn outranks waiting, and being first to answer outranks the state of the card. A
 * turn that is not the first gives YourTurn while the card is closed and YourTurnOpened after the
 * flip. With neither flag set there is no line.
 */
const statusUnder = (flags: ReturnType<typeof cardFlags>, isCardOpened: boolean) => {
  if (!flags.showYourTurnStatus) {
    return flags.showWaitingStatus ? CardGameTextStatus.WaitingForAnswer : undefined;
  }
  if (flags.isFirstToAnswer) {
    return CardGameTextStatus.YourTurnStart;
  }
  return isCardOpened ? CardGameTextStatus.YourTurnOpened : CardGameTextStatus.YourTurn;
};

/** A move's card, and under the newest one whose turn it is. */
export const GameCardWithStatus = ({move, name}: {move: LoggedMove; name?: string}) => {
  const {message} = move;
  const flags = cardFlags(move);
  const {question, tag, outgoing} = printOf(move);
  const shirt = selectCardGameShirt(tag, outgoing);
  // Read once, because the store also says opened after a flip. The effect below needs the old
  // value to tell a fresh opening from an earlier one.
  const [wasOpened] = useState(() => cardGameMessagesState.getMessageOpened(message.id));
  const [isCardOpened, setCardOpened] = useState(wasOpened);
  // Setting state while rendering makes React repeat this component before its children. The check
  // for a closed card ends the repetition.
  if (!isCardOpened && flags.shouldOpenCard && !flags.cardDisabled) {
    setCardOpened(true);
  }

  const onFlip = useEffectEvent(() => {
    triggerHapticFeedback();
    cardGameTracker.trackQuestionViewed(peerOf(message), {text: question});
  });
  useEffect(() => {
    if (isCardOpened && !wasOpened) {
      onFlip();
    }
  }, [isCardOpened, wasOpened]);

  // An own card gets another id with the server's echo, and may be open by then.
  useEffect(() => {
    if (isCardOpened) {
      cardGameMessagesState.setMessageOpened(message.id);
    }
  }, [isCardOpened, message.id]);

  // TurnBadge calls this after opening the shared sheet, which is not told the card, so the
  // question is given to the tracker here.
  const onActionsOpened = () => {
    Keyboard.dismiss();
    cardGameTracker.setCardText(question);
  };
  const status = statusUnder(flags, isCardOpened);
  return (
    <View style={[styles.row, !status && styles.withoutStatus]}>
      <GameCard
        question={question}
        shirt={shirt}
        isCardOpened={isCardOpened}
        disabled={flags.cardDisabled}
        badge={
          flags.hasBadge && (
            <TurnBadge tintColor={shirt.iconTintColor} onActionsOpened={onActionsOpened} />
          )
        }
        onPress={() => setCardOpened(true)}
      />
      {status && <CardGameStatusMessage status={status} name={name} style={styles.status} />}
    </View>
  );
};

/** Of the tilted underlay, with some air. */
const overhang = scaleSize(24);

/**
 * The room for the tilted underlay is needed below only without a status line, whose own top
 * margin already keeps it clear.
 */
const styles = createStyles({
  row: {paddingTop: overhang},
  withoutStatus: {paddingBottom: overhang},
  status: {marginTop: scaleSizeByHeight(53)},
});
