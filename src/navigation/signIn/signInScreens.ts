/*
 * Describes the sign-in cards that `AuthStack` turns into screens. The start screen is imported
 * together with this list, while the script of each other card is requested when its `load` is
 * called. Header options are imported up front, so they do not depend on those scripts.
 */
import {
  emailSignUpOptions,
  passwordRecoveryOptions,
  resetPasswordOptions,
} from '@/screens/signIn/headers';
import {StartScreen} from '@/screens/start/StartScreen';
import type {AuthRoutes} from '../routes';
import type {ScreenList} from '../stacks/screens';

/** The cards of the sign-in zone. The start screen is what most people wait for at the start. */
export const signInScreens: ScreenList<AuthRoutes> = {
  Start: {screen: StartScreen},
  StartStudents: {
    // `import()` resolves to the whole module, so `then` takes the component out of it.
    load: () =>
      import('@/screens/start/StartStudentsScreen').then(module => module.StartStudentsScreen),
  },
  Register: {
    load: () =>
      import('@/screens/signIn/EmailSignUpScreen').then(module => module.EmailSignUpScreen),
    options: emailSignUpOptions,
    opens: ['PasswordRecover'],
  },
  PasswordRecover: {
    load: () =>
      import('@/screens/signIn/PasswordRecoveryScreen').then(
        module => module.PasswordRecoveryScreen,
      ),
    options: passwordRecoveryOptions,
    opens: ['Register'],
  },
  ResetPassword: {
    load: () =>
      import('@/screens/signIn/ResetPasswordScreen').then(module => module.ResetPasswordScreen),
    options: resetPasswordOptions,
    opens: ['PasswordRecover'],
  },
};
