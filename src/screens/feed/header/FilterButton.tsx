import {Image} from 'react-native';
import {TouchableOpacity} from '@/components/buttons';
import {appTheme, createStyles, hitSlop, scaleSize} from '@/core/theme';
import {getIsWaitingListBlocked} from '@/hooks/access';
import {getIsAiBotFlow} from '@/hooks/tags';
import {NavigationService} from '@/navigation/NavigationService';
import {AppRoutes} from '@/navigation/routes';
import {Resources} from '@/resources';
import {QuizFillingHelper} from '@/screens/questionnaire/QuizFillingHelper';
import {WaitingListHandlerService} from '@/services/waitingList/WaitingListHandlerService';

export const filterButtonWidth = scaleSize(50);

/** Who sees only the demo is led to what stands between them and the real feed. */
const openFilters = () => {
  if (getIsAiBotFlow()) {
    QuizFillingHelper.continueQuiz();
  } else if (getIsWaitingListBlocked()) {
    WaitingListHandlerService.shared().handleWaitListState();
  } else {
    NavigationService.navigate(AppRoutes.Filters, {});
  }
};

export const FilterButton = () => (
  <TouchableOpacity
    accessibilityLabel="Filters"
    testID="feed-filter-button"
    hitSlop={hitSlop}
    style={styles.button}
    onPress={openFilters}
  >
    <Image source={Resources.images.filterIcon()} tintColor={appTheme.$white} style={styles.icon} />
  </TouchableOpacity>
);

const styles = createStyles({
  button: {
    width: filterButtonWidth,
    height: scaleSize(38),
    borderRadius: scaleSize(25),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '$black2',
  },
  icon: {width: scaleSize(28), height: scaleSize(28)},
});
