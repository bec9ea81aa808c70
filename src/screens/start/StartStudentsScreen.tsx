import {Image, View} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {Button} from '@/components/buttons/Button';
import {logFailure} from '@/core/guard';
import {Persistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {createStyles, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {useFocusEffect, useNavigationActions} from '@/hooks/navigation';
import {AuthRoutes} from '@/navigation/routes';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {videos} from '@/resources/videos';
import {LocationCheckerService} from '@/services/locationChecker/LocationCheckerService';
import {StartFilm} from './StartFilm';
import {StartStage} from './StartStage';
import {trackStartScreen, withConsent} from './startActions';
import {TermsAndPrivacyText} from './TermsAndPrivacyText';

const joinTitle = strings['students-initial-screen-sign-up-with-email-button-title'];

/** From now on the device counts as anybody's, also on the campus. */
const rememberNoStudent = () => {
  LocationCheckerService.shared().setIsCampusStudent(false);
  Persistence.shared(PersistenceScopes.Campus)
    .storeAsync(PersistenceKeys.NotCampusStudentPressed, true)
    .catch(logFailure('Storing "not a student"'));
  Redevu.trackEventWithoutAuthLazy(RedevuEvents.RegistrationNotAStudentClick);
};

/** The first screen on a campus. */
export const StartStudentsScreen = () => {
  const {navigate} = useNavigationActions();
  useFocusEffect(trackStartScreen);

  const join = () => {
    navigate(AuthRoutes.Register, {});
    Redevu.trackEventWithoutAuthLazy(RedevuEvents.RegistrationJoinWithStudentEmailClick);
  };
  const goOnWithoutCampus = () => {
    navigate(AuthRoutes.Start, {});
    rememberNoStudent();
  };
  return (
    <View style={styles.screen}>
      <StartFilm source={videos.studentsOnboardingSituationshipVideo()}>
        <View style={styles.cover} />
      </StartFilm>
      <Image source={images.studentsStartScreenFlight()} style={styles.flight} />
      <Image source={images.studentsStartScreenLaptop()} style={styles.laptop} />
      <Image source={images.studentsStartScreenHeart()} style={styles.heart} />
      <StartStage gap={scaleSizeByHeight(120)} subtitle={strings['students-initial-screen-title']}>
        <View style={styles.ways}>
          <Image source={images.studentsStartScreenArrows()} style={styles.arrows} />
          <Button title={joinTitle} onPress={withConsent(join)} />
          <Button
            title={strings['students-initial-screen-not-student-button-title']}
            type="stroke"
            style={styles.noStudent}
            onPress={withConsent(goOnWithoutCampus)}
          />
          <TermsAndPrivacyText targetButtonsTitles={[joinTitle]} style={styles.terms} />
        </View>
      </StartStage>
    </View>
  );
};

const styles = createStyles({
  screen: {flex: 1, backgroundColor: '$perfume'},
  cover: {width: '100%', height: '100%', backgroundColor: '$perfume'},
  flight: {
    position: 'absolute',
    top: scaleSizeByHeight(50),
    left: scaleSize(88),
    width: scaleSizeByHeight(153),
    height: scaleSizeByHeight(153),
    resizeMode: 'contain',
  },
  laptop: {
    position: 'absolute',
    top: scaleSizeByHeight(168),
    right: 0,
    width: scaleSizeByHeight(117),
    height: scaleSizeByHeight(158),
    resizeMode: 'contain',
  },
  heart: {
    position: 'absolute',
    top: scaleSizeByHeight(280),
    left: 0,
    width: scaleSizeByHeight(103),
    height: scaleSizeByHeight(136),
    resizeMode: 'contain',
  },
  ways: {gap: scaleSize(11)},
  arrows: {
    position: 'absolute',
    top: -scaleSizeByHeight(106),
    alignSelf: 'center',
    width: scaleSizeByHeight(246),
    height: scaleSizeByHeight(90),
    resizeMode: 'contain',
  },
  noStudent: {backgroundColor: 'transparent'},
  terms: {marginTop: 0, color: '$black'},
});
