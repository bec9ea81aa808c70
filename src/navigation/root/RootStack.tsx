/*
 * Turns the member's state into the flags and first routes from which `RootStackView` declares its
 * groups of screens. `useRootState` supplies the state and, for a member who may use the
 * questionnaire and the application side by side, the group that shows first. The loading screen
 * stays while no group is available or the campus answer by location is still undefined.
 * `TagsAlert` lies beside the navigator, so it can appear whichever group is open.
 */
import {CommonActions} from '@react-navigation/native';
import {useEffect} from 'react';
import {View} from 'react-native';
import {WaitListTag} from '@/api/enumerations';
import {AppState} from '@/core/state';
import {createStyles} from '@/core/theme';
import {useDeclinedCount, useIsCampusStudentByLocation} from '@/hooks/access';
import {useConfig} from '@/hooks/member';
import {useIsCampusStudent, useWaitingListTag} from '@/hooks/tags';
import {useDynamicLinking} from '@/hooks/useDynamicLinking';
import {WaitingListAutoApproveHelper} from '@/services/waitingList/WaitingListAutoApproveHelper';
import {context} from '@/stores/context';
import {NavigationService} from '../NavigationService';
import {AuthRoutes, RegistrationQuizRoutes, type RootRoutes} from '../routes';
import {RootStackView} from './RootStackView';
import {TagsAlert} from './TagsAlert';
import {useRootState} from './useRootState';

const useFirstQuestion = () => {
  const {inviteFriendsScreenEnabled} = useConfig();
  const isCampusStudent = useIsCampusStudent();
  const {step} = context.quiz.selectors;
  // A saved step goes before the campus invitation. The cast checks nothing: the step can be
  // 'Chat', which is no questionnaire route, and `firstScreen` in the questionnaire stack deals
  // with that.
  if (step) {
    return step as RegistrationQuizRoutes;
  }
  return isCampusStudent && inviteFriendsScreenEnabled
    ? RegistrationQuizRoutes.InviteFriends
    : RegistrationQuizRoutes.NameQuestion;
};

/**
 * A navigator reads where it starts only once. When that changes later, the screens that are open
 * give way to the new start.
 */
const useStartAnew = (startsAt: RootRoutes | undefined) =>
  useEffect(() => {
    const state = NavigationService.navigatorRef?.getRootState();
    // A reset to a route that is not declared at the moment would lead nowhere, hence the look at
    // `routeNames`. When `startsAt` goes from `RegistrationQuiz` to `App`, the first open route is
    // still the questionnaire, so the stack is reset to `App` alone. When `startsAt` becomes
    // undefined, the open screens stay.
    if (startsAt && state?.routeNames?.includes(startsAt) && state.routes[0]?.name !== startsAt) {
      const {type, payload = {}} = CommonActions.reset({routes: [{name: startsAt}]});
      // The target makes the root navigator handle the reset; without it the action would go to
      // the focused navigator, which may be a nested one.
      NavigationService.navigatorRef?.dispatch({type, payload, target: state.key});
    }
  }, [startsAt]);

/** A man in his first review may be let in sooner when he taps around. */
const useIsEachTouchReported = () => {
  const waitListTag = useWaitingListTag();
  const declinedCount = useDeclinedCount();
  return waitListTag === WaitListTag.InProgress && declinedCount === 0;
};

const reportTouch = () => WaitingListAutoApproveHelper.shared().triggerRequest();

/** Shows the group of screens that fits the member's state. */
export const RootStack = ({showStudentsSplash}: {showStudentsSplash?: boolean}) => {
  const {state, startsAt} = useRootState();
  const isCampusStudentByLocation = useIsCampusStudentByLocation();
  const firstQuestion = useFirstQuestion();
  const isEachTouchReported = useIsEachTouchReported();
  useStartAnew(startsAt);
  useDynamicLinking();

  const isSignInAvailable = state === AppState.AuthRequired;
  // With `startsAt` set, both this group and the application are available, whatever `state` says.
  const isQuestionnaireAvailable = state === AppState.Onboarding || Boolean(startsAt);
  const isApplicationAvailable = state === AppState.Authorized || Boolean(startsAt);
  const isAnyAvailable = isSignInAvailable || isQuestionnaireAvailable || isApplicationAvailable;

  return (
    <View style={styles.screen} onTouchEnd={isEachTouchReported ? reportTouch : undefined}>
      <RootStackView
        loading={isCampusStudentByLocation === undefined || !isAnyAvailable}
        authorizationRoutesAvailable={isSignInAvailable}
        onboardingRoutesAvailable={isQuestionnaireAvailable}
        appRoutesAvailable={isApplicationAvailable}
        initialRouteName={startsAt}
        authInitialRouteName={
          isCampusStudentByLocation ? AuthRoutes.StartStudents : AuthRoutes.Start
        }
        onboardingInitialRouteName={firstQuestion}
        showStudentsSplash={showStudentsSplash}
      />
      <TagsAlert />
    </View>
  );
};
RootStack.displayName = 'routing.routers.root-stack';

const styles = createStyles({screen: {flex: 1}});
