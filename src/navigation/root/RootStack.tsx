import {AppState} from '@/core/state';
import {AuthRoutes} from '../routes';
import {RootStackView} from './RootStackView';
import {useRootState} from './useRootState';

/** Shows the group of screens that fits the member's state. */
export const RootStack = () => {
  const {state, startsAt} = useRootState();
  const groups = {
    signIn: state === AppState.AuthRequired,
    questionnaire: state === AppState.Onboarding || Boolean(startsAt),
    application: state === AppState.Authorized || Boolean(startsAt),
  };
  return (
    <RootStackView
      loading={!groups.signIn && !groups.questionnaire && !groups.application}
      authorizationRoutesAvailable={groups.signIn}
      onboardingRoutesAvailable={groups.questionnaire}
      appRoutesAvailable={groups.application}
      initialRouteName={startsAt}
      authInitialRouteName={AuthRoutes.Start}
    />
  );
};
RootStack.displayName = 'routing.routers.root-stack';
