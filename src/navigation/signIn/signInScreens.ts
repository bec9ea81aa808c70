import {StartScreen} from '@/screens/start/StartScreen';
import type {AuthRoutes} from '../routes';
import type {ScreenList} from '../stacks/screens';

/** The cards of the sign-in zone. The start screen is what most people wait for at the start. */
export const signInScreens: ScreenList<AuthRoutes> = {
  Start: {screen: StartScreen},
  StartStudents: {},
  Register: {},
  PasswordRecover: {},
  ResetPassword: {},
};
