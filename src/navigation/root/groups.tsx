import {AppLoading} from '../AppLoading';
import {offerPreload} from '../preloadRoutes';
import {RootRoutes} from '../routes';
import {lazyScreen} from '../stacks/lazyScreen';

// The two groups of signed-in members stay out of the script that the start screen needs. Until they
// are there the picture of the start stands on.
const Picture = () => <AppLoading showStudentsSplash={false} />;

export const AppStack = lazyScreen(
  () => import('../application/AppStack').then(module => module.AppStack),
  Picture,
);
offerPreload(RootRoutes.App, AppStack.preload);

export const RegistrationQuizStack = lazyScreen(
  () =>
    import('../questionnaire/RegistrationQuizStack').then(module => module.RegistrationQuizStack),
  Picture,
);
