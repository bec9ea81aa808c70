import type {User} from '@/api/adapters';
import {InnerScrollView} from '@/components/closingDrag/InnerScrollView';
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

type UserDetailsProps = {user?: Partial<User>; place: DisplayPlace; parentTab?: HomeTabsRoutes};

/** The text page among the photos of a profile card. */
export const UserDetails = ({user = {}, place, parentTab}: UserDetailsProps) => {
  const interests = useInterestTexts(user.interests);
  const wish = user['desired-relationship'];
  return (
    <InnerScrollView style={styles.page} contentContainerStyle={styles.content}>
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
      <UserDetailsBottomBlock user={user} parentTab={parentTab} idStyle={styles.id} />
    </InnerScrollView>
  );
};

const styles = createStyles({
  page: {width: cardWidth, backgroundColor: '$frenchLilacLight'},
  content: {
    minHeight: cardHeight,
    paddingTop: scaleSize(28),
    paddingBottom: scaleSize(68),
    paddingHorizontal: scaleSize(24),
  },
  wish: {marginTop: scaleSize(12), fontStyle: 'italic'},
  interests: {marginVertical: scaleSize(16)},
  id: {marginTop: scaleSizeByHeight(20), textAlign: 'center', color: '$black3'},
});
