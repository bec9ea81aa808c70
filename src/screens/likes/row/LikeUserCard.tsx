/*
 * Builds the row of one liker from the shared `MemberRow`. `likeCards` decides from the media, the
 * match and the message which cards the strip has, and `renderOwnCard` draws those that are
 * special to likes.
 */
import {memo} from 'react';
import {View} from 'react-native';
import {useMemberMedia} from '@/hooks/useMemberMedia';
import {getEmptyCardSizeStyle} from '@/screens/memberRows/cardSizes';
import {MemberRow, type RowMember} from '@/screens/memberRows/MemberRow';
import {likeCards, type StripCard} from '@/screens/memberRows/stripCards';
import {MatchCard} from './MatchCard';
import {MessageCard} from './MessageCard';
import {useLikeButtons} from './useLikeButtons';

type LikeUserCardProps = RowMember & {
  /** What the member wrote with the like. */
  messageText?: string;
};

/**
 * `memo` compares the props one by one, which works because `LikeRow` spreads the relation instead
 * of passing a new object. A missing message becomes an empty string, and both mean that there is
 * no message card.
 */
export const LikeUserCard = memo(({messageText = '', ...member}: LikeUserCardProps) => {
  const {user, rowIndex, isMatch} = member;
  const media = useMemberMedia(user.userId, 'likes');
  const buttons = useLikeButtons(member);

  const renderOwnCard = ({kind, columnIndex}: StripCard) => {
    const owner = {user, photo: media.thumbnailMedia};
    switch (kind) {
      case 'match':
        return <MatchCard {...owner} rowIndex={rowIndex} columnIndex={columnIndex} />;
      case 'message':
        return <MessageCard {...owner} messageText={messageText} />;
      // Other kinds get an empty view of the card's size, so the place in the strip stays taken.
      default:
        return <View style={getEmptyCardSizeStyle(rowIndex, columnIndex)} />;
    }
  };

  return (
    <MemberRow
      variant="like"
      member={member}
      cards={likeCards(media, {isMatch, hasMessage: messageText !== ''})}
      renderOwnCard={renderOwnCard}
      buttons={buttons}
    />
  );
});
