/*
 * The card in a liker's row that shows the written message in a bubble below the avatar. Like the
 * match card it leaves the pressing to `ChatCard`, so the button and the rest of the card both
 * lead to `reply`, which opens the chat and reports the click.
 */
import {Image, View} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import type {User} from '@/api/adapters';
import {LabelText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import type {MediaSource} from '@/core/utilities/getMediaSource';
import {Resources} from '@/resources';
import {largeCardSize} from '@/screens/memberRows/cardSizes';
import {ChatCard} from './ChatCard';
import {goToLikerChat} from './goToLikerChat';
import {RoundAvatar} from './RoundAvatar';

type MessageCardProps = {user: User; photo: MediaSource | null; messageText: string};

/** The message that came with a like. */
export const MessageCard = ({user, photo, messageText}: MessageCardProps) => {
  // Ignores the button title that `ChatCard` may pass, so the event is the same wherever the card
  // was pressed.
  const reply = () => {
    goToLikerChat(user.userId);
    Redevu.trackEvent(RedevuEvents.LikedYourClickReply);
  };
  return (
    <ChatCard buttonTitle={Resources.strings.reply} style={styles.card} onPress={reply}>
      <View>
        <View style={styles.avatar}>
          <RoundAvatar user={user} photo={photo} across={44} />
        </View>
        <View style={styles.bubble}>
          <LabelText text={messageText} numberOfLines={2} style={styles.text} />
          <Image source={Resources.images.messageCardArrow()} style={styles.tail} />
        </View>
      </View>
    </ChatCard>
  );
};

/**
 * The tail is 21 high and starts 16 above the bubble's inner edge, so its lowest 5 points lie over
 * the bubble and cover the border there. These sizes are fixed and belong together: changing one
 * alone would open a gap or shift the overlap.
 */
const styles = createStyles({
  card: {
    ...largeCardSize,
    paddingTop: scaleSize(17),
    paddingBottom: scaleSize(34),
    paddingHorizontal: scaleSize(10),
  },
  avatar: {marginLeft: scaleSize(9), marginBottom: scaleSize(10)},
  bubble: {
    padding: scaleSize(10),
    borderWidth: 1,
    borderColor: '$newTextInputBorderColor',
    borderRadius: scaleSize(15),
    backgroundColor: '$white',
  },
  text: {fontSize: scaleSize(12), lineHeight: scaleSize(17), textAlign: 'center'},
  tail: {position: 'absolute', left: scaleSize(19), top: -16, width: 17, height: 21},
});
