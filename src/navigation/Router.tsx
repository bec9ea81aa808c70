import {type ComponentType, useEffect, useState} from 'react';
import {afterDrawing} from '@/core/afterDrawing';
import {loadUntilThere} from '@/core/loadPatiently';
import {AppLoading} from './AppLoading';

type RouterProps = {
  /** The application is still starting up. */
  isLoading: boolean;
  /** Undefined until that is known. */
  showStudentsSplash?: boolean;
  onSplashScreenPress: () => void;
};

type ScreensProps = Pick<RouterProps, 'showStudentsSplash'>;

const loadScreens = () => import('./Screens').then(module => module.Screens);

/** The top of the screen tree: a picture while the application starts, then its screens. */
export const Router = ({isLoading, ...splash}: RouterProps) => {
  const [Screens, setScreens] = useState<ComponentType<ScreensProps>>();
  const isPictureKnown = splash.showStudentsSplash !== undefined;

  // The picture comes first: a browser has to fetch the screens and to run them.
  useEffect(() => {
    if (isPictureKnown) {
      return afterDrawing(() => {
        loadUntilThere(loadScreens).then(Loaded => setScreens(() => Loaded));
      });
    }
  }, [isPictureKnown]);

  return isLoading || !Screens ? (
    <AppLoading {...splash} />
  ) : (
    <Screens showStudentsSplash={splash.showStudentsSplash} />
  );
};
Router.displayName = 'routing.router';
