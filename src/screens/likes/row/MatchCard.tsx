/*
 * The card in a liker's row that announces a match, with both avatars side by side. The liker's
 * user and photo come from the row; the member's own id, gender and photo are read here. Pressing
 * the card or its button opens the chat and reports the click.
 */
import {View} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import type {User} from '@/api/adapters';
import {TitleText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import type {MediaSource} from '@/core/utilities/getMediaSource';
import {useCurrentUserId} from '@/hooks/member';
import {useMemberMedia} from '@/hooks/useMemberMedia';
import {useSelector} from '@/hooks/useSelector';
import {strings} from '@/resources/strings';
import {
  type CardPlace,
  getCardSizePaddingStyle,
  getCardSizeStyle,
} from '@/screens/memberRows/cardSizes';
import {context} from '@/stores/context';
import {ChatCard} from './ChatCard';
import {goToLikerChat} from './goToLikerChat';
import {RoundAvatar} from './RoundAvatar';

type MatchCardProps = CardPlace & {user: User; photo: MediaSource | null};

export const MatchCard = ({user, photo, rowIndex, columnIndex}: MatchCardProps) => {
  // Hooks run inside this literal, so it has to stay at the top level of the component. It holds
  // just the two fields that `RoundAvatar` needs.
  const me = {
    userId: useCurrentUserId(),
    gender: useSelector(context.user.profile.selectors, 'gender'),
  };
  const myPhoto = useMemberMedia(me.userId).thumbnailMedia;

  // `ChatCard` passes the button's title for a press on the button and nothing for a press
  // elsewhere on the card, so the event carries a `value` only in the first case.
  const chat = (value?: string) => {
    goToLikerChat(user.userId);
    Redevu.trackEvent(RedevuEvents.LikedYouUsersMatchClickChat, value ? {value} : undefined);
  };

  return (
    <ChatCard
      buttonTitle={strings['match-button-go-to-chat']}
      style={[
        styles.card,
        getCardSizeStyle(rowIndex, columnIndex),
        getCardSizePaddingStyle(rowIndex, columnIndex),
      ]}
      onPress={chat}
    >
      <TitleText text={strings['match-title']} style={styles.title} />
      <View style={styles.pair}>
        <View style={styles.inFront}>
          <RoundAvatar user={user} photo={photo} across={56} />
        </View>
        <RoundAvatar user={me} photo={myPhoto} across={56} />
      </View>
    </ChatCard>
  );
};

/**
 * The negative margin pulls the member's own avatar 15 points under the liker's. Without the
 * `zIndex` the later sibling would be drawn on top. The overlap isn't scaled, unlike the avatars.
 */
const styles = createStyles({
  card: {backgroundColor: '$perfume'},
  title: {fontSize: scaleSize(18), lineHeight: scaleSize(24), textAlign: 'center'},
  pair: {flexDirection: 'row', justifyContent: 'center'},
  inFront: {marginRight: -15, zIndex: 1},
});
