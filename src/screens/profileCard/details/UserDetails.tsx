import type {User} from '@/api/adapters';
import {AIIcon} from '@/components/AIIcon';
import {InnerScrollView} from '@/components/closingDrag/InnerScrollView';
import {galleryHeaderHeight} from '@/components/gallery/galleryLayout';
import {TextBubbles} from '@/components/TextBubbles';
import {LabelText} from '@/components/texts';
import {createStyles, type DisplayPlace, scaleSize, scaleSizeByHeight} from '@/core/theme';
import type {HomeTabsRoutes} from '@/navigation/routes';
import {strings} from '@/resources/strings';
import {formatDistance} from '@/stores/profile/formatters';
import {cardHeight, cardWidth} from '../geometry';
import {DetailsSection} from './DetailsSection';
import {InfoLines} from './InfoLines';
import {ageLine, identityLine} from './memberLines';
import {UserDetailsBottomBlock} from './UserDetailsBottomBlock';
import {UserDetailsName} from './UserDetailsName';
import {UserDetailsPartners} from './UserDetailsPartners';
import {useInterestTexts} from './useInterestTexts';

type UserDetailsProps = {
  user?: Partial<User>;
  place: DisplayPlace;
  parentTab?: HomeTabsRoutes;
  /** It fills the screen, below the gallery's header and buttons. */
  isInGallery?: boolean;
};

/** The text page among the photos of a profile card or of its gallery. */
export const UserDetails = ({
  user = {},
  place,
  parentTab,
  isInGallery = false,
}: UserDetailsProps) => {
  const interests = useInterestTexts(user.interests);
  const wish = user['desired-relationship'];
  return (
    <InnerScrollView
      style={[styles.page, isInGallery && styles.galleryPage]}
      contentContainerStyle={[styles.content, isInGallery && styles.galleryContent]}
    >
      {isInGallery && user.isAi && <AIIcon inverse style={styles.aiTag} />}
      <UserDetailsName user={user} place={place} />
      <InfoLines
        lines={[ageLine(user), formatDistance(user.distance, place), identityLine(user)]}
      />
      {Boolean(wish) && <LabelText size="small" text={wish} style={styles.wish} />}
      {interests.length > 0 && <TextBubbles texts={interests} style={styles.interests} />}
      {Boolean(user.formattedLocation) && (
        <DetailsSection title={strings.from}>
          <LabelText size="small" text={user.formattedLocation} />
        </DetailsSection>
      )}
      <UserDetailsPartners partners={user.partners} />
      <UserDetailsBottomBlock
        user={user}
        place={place}
        parentTab={parentTab}
        isReportAllowedInAiFlow={isInGallery}
        idStyle={styles.id}
      />
    </InnerScrollView>
  );
};

const GALLERY_TOP = galleryHeaderHeight + scaleSize(22);

const styles = createStyles({
  page: {width: cardWidth, backgroundColor: '$frenchLilacLight'},
  content: {
    minHeight: cardHeight,
    paddingTop: scaleSize(28),
    paddingBottom: scaleSize(68),
    paddingHorizontal: scaleSize(24),
  },
  galleryPage: {width: '100%'},
  galleryContent: {paddingTop: GALLERY_TOP, paddingBottom: scaleSize(160)},
  aiTag: {position: 'absolute', top: GALLERY_TOP, right: scaleSize(22)},
  wish: {marginTop: scaleSize(12), fontStyle: 'italic'},
  interests: {marginVertical: scaleSize(16)},
  id: {marginTop: scaleSizeByHeight(20), textAlign: 'center', color: '$black3'},
});
