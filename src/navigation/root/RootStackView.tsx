/*
 * Declares the root navigator's screens according to the flags it is given. While `loading` is
 * set, `AuthLoading` is the only screen; afterwards each group depends on its own flag, so the
 * questionnaire and the application can be there together. A group whose flag falls is no longer
 * declared, and the navigator drops its open route. The modals come last because a navigator
 * without an `initialRouteName` starts on its first declared screen.
 */
import {defaultModalScreenOptions} from '@/components/modals/defaultModalScreenOptions';
import {modalScreenNavigationOptions} from '@/components/modals/modalScreenNavigationOptions';
import type {AuthRoutes, RegistrationQuizRoutes} from '../routes';
import {RootRoutes} from '../routes';
import {AuthStack} from '../signIn/AuthStack';
import {createStackNavigator} from '../stacks/createStackNavigator';
import {declareScreens} from '../stacks/screens';
import {AuthLoadingScreen} from './AuthLoadingScreen';
import {AppStack, RegistrationQuizStack} from './groups';

type RootStackViewProps = {
  loading: boolean;
  authorizationRoutesAvailable: boolean;
  onboardingRoutesAvailable: boolean;
  appRoutesAvailable: boolean;
  /** Of several groups the one that shows first. */
  initialRouteName?: RootRoutes;
  /**
   * Goes to `AuthStack` as a route parameter, since this navigator knows only the groups and not
   * the screens inside them.
   */
  authInitialRouteName: AuthRoutes;
  onboardingInitialRouteName?: RegistrationQuizRoutes;
  /**
   * Matters only while loading, and `AuthLoadingScreen` keeps the first value it receives.
   */
  showStudentsSplash?: boolean;
};

const {Navigator, Screen} = createStackNavigator();

const groupOptions = {headerShown: false, animation: 'none'} as const;
/**
 * Without the gesture a swipe cannot close the questionnaire when it lies over another route.
 */
const questionnaireOptions = {
  headerShown: false,
  gestureEnabled: false,
  presentation: 'card',
} as const;

/**
 * Declared beside the groups, so that the questionnaire and the application reach the same modals.
 */
const modals = declareScreens(Screen, {
  CameraRequestModal: {
    load: () =>
      import('@/components/requests/CameraRequestModal').then(module => module.CameraRequestModal),
    options: modalScreenNavigationOptions,
  },
  DailyDropRules: {
    load: () =>
      import('@/screens/dailyDrop/rules/DailyDropRulesScreen').then(
        module => module.DailyDropRulesScreen,
      ),
    opens: ['WebViewModal'],
    options: defaultModalScreenOptions,
  },
  WebViewModal: {
    load: () =>
      import('@/components/requests/WebViewModalScreen').then(module => module.WebViewModalScreen),
    options: defaultModalScreenOptions,
  },
});

/**
 * The wanted first route is held back during loading, because `App` or `RegistrationQuiz` is not
 * declared then.
 */
export const RootStackView = ({
  loading,
  authorizationRoutesAvailable,
  onboardingRoutesAvailable,
  appRoutesAvailable,
  initialRouteName,
  authInitialRouteName,
  onboardingInitialRouteName,
  showStudentsSplash,
}: RootStackViewProps) => (
  <Navigator initialRouteName={loading ? undefined : initialRouteName}>
    {loading && (
      <Screen
        name={RootRoutes.AuthLoading}
        component={AuthLoadingScreen}
        initialParams={{showStudentsSplash}}
        options={groupOptions}
      />
    )}
    {!loading && authorizationRoutesAvailable && (
      <Screen
        name={RootRoutes.Auth}
        component={AuthStack}
        initialParams={{initialRouteName: authInitialRouteName}}
        options={groupOptions}
      />
    )}
    {!loading && onboardingRoutesAvailable && (
      <Screen
        name={RootRoutes.RegistrationQuiz}
        component={RegistrationQuizStack}
        initialParams={{initialRouteName: onboardingInitialRouteName}}
        options={questionnaireOptions}
      />
    )}
    {!loading && appRoutesAvailable && (
      <Screen name={RootRoutes.App} component={AppStack} options={groupOptions} />
    )}
    {!loading && modals}
  </Navigator>
);
RootStackView.displayName = 'routing.routers.root-stack.view';
