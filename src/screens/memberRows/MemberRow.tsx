import {type ReactNode, useState} from 'react';
import {View} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import type {User} from '@/api/adapters';
import {createPressPause, listPause} from '@/components/pressPause/createPressPause';
import {Pausable} from '@/components/pressPause/Pausable';
import {usePauseOnMoves} from '@/components/pressPause/usePauseOnMoves';
import {createStyles, DisplayPlace, scaleSize} from '@/core/theme';
import {NavigationService} from '@/navigation/NavigationService';
import {sideInset} from './cardSizes';
import {CardStrip} from './cards/CardStrip';
import {PhotoCard} from './cards/PhotoCard';
import {UserDetailsCard} from './cards/UserDetailsCard';
import {NameWithInfo} from './NameWithInfo';
import {RowButtons, type RowButtonsProps} from './RowButtons';
import type {StripCard} from './stripCards';

const LISTS = {
  like: {
    place: DisplayPlace.Likes,
    parentTab: 'LikesTab',
    clickEvent: RedevuEvents.LikedYouCardClickPhoto,
    gap: scaleSize(8),
  },
  visitor: {
    place: DisplayPlace.ProfileVisitors,
    parentTab: 'ProfileVisitorsTab',
    clickEvent: RedevuEvents.VisitorsCardClickPhoto,
    gap: scaleSize(13),
  },
} as const;

/** A member of a list, and what is between them and the signed-in one. */
export type RowMember = {
  user: User;
  rowIndex: number;
  isLikedByMe: boolean;
  isInContacts: boolean;
  isMatch: boolean;
};

type MemberRowProps = {
  variant: keyof typeof LISTS;
  member: RowMember;
  cards: readonly StripCard[];
  /** Draws the cards that are neither photos nor details. */
  renderOwnCard?: (card: StripCard) => ReactNode;
  buttons: RowButtonsProps;
  onDragEnd?: () => void;
};

/** A row of the likes or the visitors: a strip of cards above the member's name and buttons. */
export const MemberRow = ({
  variant,
  member,
  cards,
  renderOwnCard,
  buttons,
  onDragEnd,
}: MemberRowProps) => {
  const {user, rowIndex, isMatch, isInContacts} = member;
  const {userId, name} = user;
  const {place, parentTab, clickEvent, gap} = LISTS[variant];

  // The buttons of a liked member change their places.
  const [pause] = useState(createPressPause);
  usePauseOnMoves(pause, [buttons.canLike], {owner: userId});

  const openGallery = listPause.unlessOn((step?: number, basename?: string) => {
    NavigationService.navigate('MediaGallery', {
      userId,
      basename,
      name,
      user,
      place,
      parentTab,
      isMatch,
      isInContacts,
    });
    Redevu.trackEvent(clickEvent, {Holder_id: userId, step});
  });

  const renderCard = (card: StripCard) => {
    const {columnIndex} = card;
    const common = {user, rowIndex, columnIndex};
    if (card.kind === 'photo') {
      const {photo, isMain} = card;
      return (
        <PhotoCard
          {...common}
          photo={photo}
          isMain={isMain}
          onPress={() => openGallery(columnIndex, photo?.basename)}
        />
      );
    }
    return card.kind === 'details' ? (
      <UserDetailsCard {...common} onPress={() => openGallery(columnIndex)} />
    ) : (
      renderOwnCard?.(card)
    );
  };

  return (
    <View testID={`${variant}-card-${userId}`} style={styles.row}>
      <CardStrip
        userId={userId}
        rowIndex={rowIndex}
        cards={cards}
        renderCard={renderCard}
        onDragEnd={onDragEnd}
      />
      <Pausable pause={listPause} style={[styles.nameLine, {gap}]}>
        <NameWithInfo user={user} place={place} onPress={() => openGallery()} />
        <Pausable pause={pause}>
          <RowButtons userId={userId} {...buttons} />
        </Pausable>
      </Pausable>
    </View>
  );
};

const styles = createStyles({
  row: {gap: scaleSize(10)},
  nameLine: {flexDirection: 'row', alignItems: 'flex-end', paddingHorizontal: sideInset},
});
