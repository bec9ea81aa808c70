import {memo} from 'react';
import {View} from 'react-native';
import {
  OrvelChatMessageRatingAction as Action,
  OrvelChatMessageComponents as Part,
} from '@/api/enumerations';
import {createStyles, scaleSize} from '@/core/theme';
import {getMessageDisplayDate} from '@/core/utilities/displayDates';
import {context} from '@/stores/context';
import {TimeWithStatusBubble} from '../messages/delivery/TimeWithStatusBubble';
import {bubbleRadius} from '../messages/messageStyles';
import {OrvelChatButtonMessage} from './button/OrvelChatButtonMessage';
import {OrvelChatModeratedPhotoMessage} from './media/OrvelChatModeratedPhotoMessage';
import {OrvelChatPhotoMessage} from './media/OrvelChatPhotoMessage';
import {OrvelChatVideoMessage} from './media/OrvelChatVideoMessage';
import {hasPart, type PostProps, partOrder} from './postParts';
import {OrvelChatTextMessage} from './text/OrvelChatTextMessage';
import {UpvoteDownvote, type Vote} from './UpvoteDownvote';
import {OrvelChatWinnersListMessage} from './winners/OrvelChatWinnersListMessage';

const VIEWS = {
  [Part.Text]: OrvelChatTextMessage,
  [Part.Photo]: OrvelChatPhotoMessage,
  [Part.Video]: OrvelChatVideoMessage,
  [Part.Button]: OrvelChatButtonMessage,
  [Part.WinnersList]: OrvelChatWinnersListMessage,
};

const VOTES = {[Action.Like]: 'up', [Action.Dislike]: 'down'} as const;

/** A post: its parts in a bubble, and below it the votes and the time. */
export const OrvelChatMessageItem = memo((props: PostProps) => {
  const {message, orvelChatMessage: post} = props;
  const {id, likes, dislikes, userAction} = post;
  const isModeration = Boolean(post.meta?.aiDecision);
  const isFullWidth = hasPart(post, Part.Text) || hasPart(post, Part.Button);

  const rate = (vote: Vote) => {
    if (id) {
      const action = vote === 'up' ? Action.Like : Action.Dislike;
      context.orvelChat.actions.updateMessageRating({messageId: id, action});
    }
  };

  return (
    <View testID={`post-${id}`} style={styles.post}>
      {isModeration && Boolean(post.reference) && <OrvelChatModeratedPhotoMessage {...props} />}
      <View style={styles.column}>
        <View style={styles.bubble}>
          {partOrder(post).map((part, index) => {
            const PartView = VIEWS[part];
            const place = {index, isFullWidth};
            return hasPart(post, part) && <PartView key={index} {...props} {...place} />;
          })}
        </View>
        <View style={styles.footer}>
          {!isModeration && (
            <UpvoteDownvote
              rating={(likes ?? 0) - (dislikes ?? 0)}
              vote={(userAction && VOTES[userAction]) ?? null}
              onRatingChange={rate}
            />
          )}
          <TimeWithStatusBubble
            isIncoming
            messageDisplayDate={getMessageDisplayDate(message.timestamp)}
            deliveryStatus={null}
            style={styles.time}
          />
        </View>
      </View>
    </View>
  );
});

const styles = createStyles({
  post: {marginBottom: scaleSize(12)},
  column: {alignItems: 'flex-start'},
  bubble: {
    maxWidth: '100%',
    marginBottom: scaleSize(8),
    borderRadius: bubbleRadius,
    overflow: 'hidden',
    backgroundColor: '$white',
  },
  footer: {width: '100%', flexDirection: 'row'},
  time: {marginLeft: 'auto'},
});
