import {StartScreen} from '@/screens/start/StartScreen';
import {FunctionalAndTrackingServices} from '@/services/components/FunctionalAndTrackingServices';
import {AppLoading} from './AppLoading';

type Props = {
  isLoading: boolean;
  showStudentsSplash?: boolean;
  onSplashScreenPress: () => void;
};

/** The top of the screen tree: a picture while the application starts, then its screens. */
export const Router = ({isLoading, ...splash}: Props) =>
  isLoading ? (
    <AppLoading {...splash} />
  ) : (
    <>
      <StartScreen />
      <FunctionalAndTrackingServices />
    </>
  );
