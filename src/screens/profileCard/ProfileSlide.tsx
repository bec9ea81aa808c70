import {View} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import type {User} from '@/api/adapters';
import {AIIcon} from '@/components/AIIcon';
import {CardGradient, PhotoWithPreview} from '@/components/cards';
import {createStyles, type DisplayPlace, scaleSize} from '@/core/theme';
import {NavigationService} from '@/navigation/NavigationService';
import {AppRoutes, type HomeTabsRoutes} from '@/navigation/routes';
import {context} from '@/stores/context';
import {UserDetails} from './details/UserDetails';
import {MatchCard} from './match/MatchCard';
import {NameWithInfo} from './NameWithInfo';
import {StatusIndicator} from './StatusIndicator';
import type {Slide} from './slides';

/** What all slides of a profile card share. */
export type ProfileCardProps = {
  user: Partial<User> & Pick<User, 'id'>;
  place: DisplayPlace;
  parentTab?: HomeTabsRoutes;
  lastOnline?: string;
  hasChatWithUser: boolean;
  /** The match card leads the slides. */
  shouldShowMatch: boolean;
};

type ProfileSlideProps = ProfileCardProps & {
  slide: Slide;
  index: number;
  onInfoTextPress: () => void;
};

export const ProfileSlide = ({
  slide: {kind, photo},
  index,
  user,
  place,
  parentTab,
  lastOnline,
  hasChatWithUser,
  shouldShowMatch,
  onInfoTextPress,
}: ProfileSlideProps) => {
  if (kind === 'match') {
    return <MatchCard user={user} />;
  }

  const openGallery = () => {
    NavigationService.navigate(AppRoutes.MediaGallery, {
      userId: user.id,
      basename: photo?.basename,
      name: user.name ?? '',
      parentTab,
      user,
      place,
      isMatch: shouldShowMatch,
      isInContacts: hasChatWithUser,
    });
    Redevu.trackEventLazy(RedevuEvents.SerpCardClickPhoto, {
      Holder_id: user.id,
      step: index,
      spicy: photo?.isSpicy,
      attractiveness: context.feed.store.getState().users[user.id]?.attractiveness,
    });
  };

  return (
    <>
      {kind === 'details' ? (
        <UserDetails user={user} place={place} parentTab={parentTab} />
      ) : (
        <PhotoWithPreview
          variant="profile"
          item={photo}
          index={index}
          gender={user.gender}
          name={user.name}
          hasChatWithUser={hasChatWithUser}
          onPress={openGallery}
        >
          {kind === 'cover' && <CardGradient style={styles.gradient} />}
        </PhotoWithPreview>
      )}
      {kind === 'cover' && (
        <>
          <StatusIndicator user={user} lastOnline={lastOnline} />
          <View style={styles.name}>
            <NameWithInfo user={user} type={place} onPress={onInfoTextPress} />
          </View>
        </>
      )}
      {user.isAi && <AIIcon inverse={kind === 'details'} style={styles.aiTag} />}
    </>
  );
};

const styles = createStyles({
  gradient: {height: '25%'},
  name: {position: 'absolute', bottom: 15, left: scaleSize(25)},
  aiTag: {position: 'absolute', top: scaleSize(24), right: scaleSize(20)},
});
