import {View} from 'react-native';
import type {User} from '@/api/adapters';
import {InnerScrollView} from '@/components/closingDrag/InnerScrollView';
import {TextBubbles} from '@/components/TextBubbles';
import {LabelText} from '@/components/texts';
import {
  createStyles,
  type DisplayPlace,
  HEADER_HEIGHT_WITH_INSET,
  scaleSize,
  scaleSizeByHeight,
} from '@/core/theme';
import {tabBarHeightWithOffset} from '@/navigation/home/tabBarStyles';
import type {HomeTabsRoutes} from '@/navigation/routes';
import {strings} from '@/resources/strings';
import {DetailsSection} from '@/screens/profileCard/details/DetailsSection';
import {InfoLines} from '@/screens/profileCard/details/InfoLines';
import {ageLine, identityLine} from '@/screens/profileCard/details/memberLines';
import {UserDetailsBottomBlock} from '@/screens/profileCard/details/UserDetailsBottomBlock';
import {UserDetailsName} from '@/screens/profileCard/details/UserDetailsName';
import {UserDetailsPartners} from '@/screens/profileCard/details/UserDetailsPartners';
import {useInterestTexts} from '@/screens/profileCard/details/useInterestTexts';
import {type DetailSlide, UserDetailsCardType} from './cardSlides';
import {useDistanceText} from './useDistanceText';

type UserDetailsProps = {
  user: User;
  slide: DetailSlide;
  place: DisplayPlace;
  parentTab: HomeTabsRoutes;
};

/** A light slide about the member: the details, or the interests or the partners alone. */
export const UserDetails = ({user, slide, place, parentTab}: UserDetailsProps) => {
  const interests = useInterestTexts(user.interests);
  const distance = useDistanceText(user.distance, place);
  const isMain = slide.type === UserDetailsCardType.Details;
  return (
    <InnerScrollView style={styles.page} contentContainerStyle={styles.content}>
      <View style={styles.sections}>
        <UserDetailsName user={user} place={place} />
        {isMain && (
          <View style={styles.besideButtons}>
            <InfoLines lines={[ageLine(user), identityLine(user), distance]} />
          </View>
        )}
        {slide.showInterests && interests.length > 0 && (
          <DetailsSection
            title={strings.interests}
            style={[styles.besideButtons, !isMain && styles.interestsAlone]}
          >
            <TextBubbles size="large" texts={interests} />
          </DetailsSection>
        )}
        {isMain && Boolean(user.formattedLocation) && (
          <DetailsSection title={strings.from} style={styles.besideButtons}>
            <LabelText size="small" text={user.formattedLocation} />
          </DetailsSection>
        )}
        {slide.showPartners && (
          <UserDetailsPartners partners={user.partners} style={styles.besideButtons} />
        )}
      </View>
      <UserDetailsBottomBlock user={user} place={place} parentTab={parentTab} />
    </InnerScrollView>
  );
};

const SEPARATOR = scaleSizeByHeight(14);

const styles = createStyles({
  page: {flex: 1, backgroundColor: '$frenchLilacLight'},
  content: {
    flexGrow: 1,
    justifyContent: 'space-between',
    gap: SEPARATOR,
    paddingTop: HEADER_HEIGHT_WITH_INSET + scaleSizeByHeight(25),
    paddingBottom: tabBarHeightWithOffset + scaleSizeByHeight(66),
    paddingHorizontal: scaleSize(24),
  },
  sections: {gap: SEPARATOR},
  besideButtons: {maxWidth: scaleSize(275)},
  interestsAlone: {marginTop: SEPARATOR},
});
