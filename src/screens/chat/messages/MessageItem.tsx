/*
 * Draws one message of a chat. Channel posts and card moves leave early with views of their own,
 * and an incoming message that the member has deleted draws nothing. The rest get a view by their
 * type, inside a shared frame that aligns, highlights and marks them. Besides its props the row
 * follows the selected message and the shop's balance, so it can change while its message stays
 * the same.
 */
import {type ComponentType, memo} from 'react';
import {View} from 'react-native';
import {map} from 'rxjs';
import {isOwnId, MessageType} from '@/api/adapters';
import {ApiMessageDeliveryStatus} from '@/api/enumerations';
import {selectedMessageState} from '@/core/state';
import {createStyles, scaleSize} from '@/core/theme';
import {getMessageDisplayDate} from '@/core/utilities/displayDates';
import {useObservable} from '@/hooks/useObservable';
import {useStore} from '@/hooks/useStore';
import {context} from '@/stores/context';
import type {ChatMessage} from '@/stores/messages/chatMessage';
import {CardGameMessage} from '../cardGame/log/CardGameMessage';
import {OrvelChatMessageItemWrapper} from '../channel/OrvelChatMessageItemWrapper';
import {NotDeliveredButton} from './delivery/NotDeliveredButton';
import {NotDeliveredLabel} from './delivery/NotDeliveredLabel';
import {useShowDeliveryStatus} from './delivery/useShowDeliveryStatus';
import {GifMessage} from './media/GifMessage';
import {PhotoAIMessage} from './media/PhotoAIMessage';
import {PhotoMessage} from './media/PhotoMessage';
import {VideoMessage} from './media/VideoMessage';
import type {MessageViewProps} from './messageViewProps';
import {DeletedMessage} from './notices/DeletedMessage';
import {DisappearedMessage} from './notices/DisappearedMessage';
import {VideoWithSafeModeMessage} from './notices/VideoWithSafeModeMessage';
import {StickerMessage} from './StickerMessage';
import {TextMessage} from './TextMessage';

type MessageItemProps = {
  message: ChatMessage;
  name?: string;
  isAIUser: boolean;
  isOrvelChat: boolean;
  /** It is the newest. */
  isLastMessage: boolean;
  /** It is the only one. */
  isFirstMessage: boolean;
  /**
   * Read for card moves only. `memo` compares props by reference, so another neighbour draws the
   * row again.
   */
  nextCardMessage?: ChatMessage;
  nextAnswerMessage?: ChatMessage;
  previousCardMessage?: ChatMessage;
};

/**
 * A type that is not listed falls back to the text view. Card moves are not looked up here, as the
 * row returns before that.
 */
const VIEWS: Partial<Record<MessageType, ComponentType<MessageViewProps>>> = {
  [MessageType.PhotoAI]: PhotoAIMessage,
  [MessageType.Photo]: PhotoMessage,
  [MessageType.Video]: VideoMessage,
  [MessageType.VideoTry]: VideoWithSafeModeMessage,
  [MessageType.Sticker]: StickerMessage,
  [MessageType.Gif]: GifMessage,
  [MessageType.Disappeared]: DisappearedMessage,
  [MessageType.Deleted]: DeletedMessage,
};

/**
 * Turns the one shared selection into a yes or no for this row. `tag` is a dependency because a
 * recycled row gets another message and would otherwise go on comparing with the old one.
 */
const useIsSelected = (tag: string) =>
  useObservable(
    () =>
      selectedMessageState.state$.pipe(
        map(selected => (selected?.message as ChatMessage | undefined)?.tag === tag),
      ),
    [tag],
    false,
  );

/** One entry of the log. */
export const MessageItem = memo((props: MessageItemProps) => {
  const {message, name, isAIUser, isOrvelChat, isLastMessage, isFirstMessage} = props;
  const {tag, type, outgoing, status, meta, timestamp} = message;
  const {shouldShowStatusForMessage} = useShowDeliveryStatus();
  const isSelected = useIsSelected(tag);
  const hasFailed = status === ApiMessageDeliveryStatus.Failed;
  const isUnpaid = status === ApiMessageDeliveryStatus.Unpaid;
  // False for a message that is not unpaid, whatever the balance; an unknown balance counts as 0.
  // When the balance goes from 0 to 1, an unpaid row gets its mark without new props.
  const couldBePaid = useStore(
    context.shop.store,
    ({vozizBalance}) => isUnpaid && (vozizBalance ?? 0) > 0,
  );

  // The returns begin only below the last hook: a recycled row may pass from one kind of message
  // to another, and React needs the same hooks in each render.
  if (isOrvelChat) {
    return <OrvelChatMessageItemWrapper message={message} />;
  }
  // An outgoing message that the member has deleted does not stop here and goes on to the views
  // below.
  if (!outgoing && isOwnId(meta.deletedBy)) {
    return null;
  }

  // `isLost` does not depend on the balance, unlike the mark further down: an unpaid move is lost
  // at 0 Voziz too.
  if (type === MessageType.CardGame) {
    return (
      <CardGameMessage
        key={tag}
        message={message}
        name={name}
        previousCardMessage={props.previousCardMessage}
        nextCardMessage={props.nextCardMessage}
        nextAnswerMessage={props.nextAnswerMessage}
        isLastMessage={isLastMessage}
        isLost={hasFailed || isUnpaid}
        style={[styles.move, !isLastMessage && styles.messageContainer]}
      />
    );
  }

  // At balance 0 an unpaid message is only faded; at 1 it gets the label and the button as well. A
  // failed one has them at any balance.
  const isNotDelivered = outgoing && (hasFailed || couldBePaid);
  const MessageView = VIEWS[type] ?? TextMessage;
  return (
    <View
      testID={`message-${tag}`}
      style={[
        styles.messageCommonContainer,
        !isLastMessage && styles.messageContainer,
        outgoing ? styles.messageContainerOutgoing : styles.messageContainerIncoming,
        isSelected && styles.selectedMessageContainer,
      ]}
    >
      {isNotDelivered && <NotDeliveredLabel />}
      <View style={styles.messageRow}>
        <MessageView
          // A recycled row starts its picture afresh; a text has no state and keeps its views.
          key={MessageView === TextMessage ? undefined : tag}
          message={message}
          name={name}
          messageDisplayDate={getMessageDisplayDate(timestamp)}
          showDeliveryStatus={!isAIUser && shouldShowStatusForMessage(message)}
          isAIUser={isAIUser}
          isLastMessage={isLastMessage}
          isFirstMessage={isFirstMessage}
          style={(hasFailed || isUnpaid) && styles.opacity}
        />
        {isNotDelivered && (
          <NotDeliveredButton message={message} style={styles.deliveryErrorButton} />
        )}
      </View>
    </View>
  );
});

/**
 * A selected row's background reaches 20 scaled units further out on both sides, and the equal
 * padding keeps the message itself in its place.
 */
const styles = createStyles({
  messageCommonContainer: {paddingVertical: scaleSize(3)},
  move: {marginTop: scaleSize(6)},
  messageContainer: {marginBottom: scaleSize(7)},
  messageContainerIncoming: {alignItems: 'flex-start'},
  messageContainerOutgoing: {alignItems: 'flex-end'},
  selectedMessageContainer: {
    marginHorizontal: -scaleSize(20),
    paddingHorizontal: scaleSize(20),
    backgroundColor: '$perfume3',
  },
  messageRow: {flexDirection: 'row', alignItems: 'center', maxWidth: '100%'},
  deliveryErrorButton: {marginLeft: scaleSize(4)},
  opacity: {opacity: 0.5},
});
