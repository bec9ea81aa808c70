import {Redevu, RedevuEvents} from '@/analytics';
import {Button} from '@/components/buttons';
import {Entrance} from '@/components/motion/Entrance';
import {createStyles, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {getIsAiBotFlow} from '@/hooks/tags';
import {useSelector} from '@/hooks/useSelector';
import {tabBarHeightWithOffset} from '@/navigation/home/tabBarStyles';
import {LinearGradient} from '@/platform/linearGradient';
import {Resources} from '@/resources';
import {QuizFillingHelper} from '@/screens/questionnaire/QuizFillingHelper';
import {WaitingListHandlerService} from '@/services/waitingList/WaitingListHandlerService';
import {context} from '@/stores/context';

const leaveDemo = () => {
  if (getIsAiBotFlow()) {
    QuizFillingHelper.continueQuiz();
    Redevu.trackEventLazy(RedevuEvents.OnlyAiSerpClickBrowse);
  } else {
    WaitingListHandlerService.shared().handleWaitListState();
    Redevu.trackEventLazy(RedevuEvents.WLInAppSerpClickNext);
  }
};

const BottomPinkGradient = () => (
  <LinearGradient colors={['#F2DAF500', '#F2DAF5']} locations={[0, 0.24]} style={styles.gradient} />
);

/** The way from the demo's cards to the real feed. */
export const ListOverlay = () => {
  const {strings} = Resources;
  const count = useSelector(context.feed.selectors, 'virtualLocationUsersCount') ?? 0;
  return (
    <Entrance duration={300} style={styles.panel}>
      <BottomPinkGradient />
      <Button
        title={strings.formatString(strings['demo-feed-overlay-button'], count)}
        onPress={leaveDemo}
      />
    </Entrance>
  );
};

const styles = createStyles({
  panel: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: scaleSizeByHeight(253),
    justifyContent: 'flex-end',
    paddingHorizontal: scaleSize(24),
    paddingBottom: tabBarHeightWithOffset + scaleSizeByHeight(18),
  },
  gradient: {position: 'absolute', top: 0, right: 0, bottom: 0, left: 0},
});
