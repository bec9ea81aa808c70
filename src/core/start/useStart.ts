import {useEffect, useState} from 'react';
import {Subscription} from 'rxjs';
import {Redevu, RedevuEvents} from '@/analytics';
import {afterDrawing} from '../afterDrawing';
import type {ApplicationBootstrap} from '../bootstrap/ApplicationBootstrap';
import {loadUntilThere} from '../loadPatiently';
import {safeSubscribe} from '../streams';

const loadApplication = async () => (await import('./startApplication')).startApplication();

/** Once the picture is drawn: a browser has to fetch the application and to run it. */
const useApplication = (isPictureKnown: boolean) => {
  const [bootstrap, setBootstrap] = useState<ApplicationBootstrap>();
  useEffect(() => {
    if (isPictureKnown) {
      return afterDrawing(() => {
        loadUntilThere(loadApplication).then(setBootstrap);
      });
    }
  }, [isPictureKnown]);
  return bootstrap;
};

/** The way from the first picture to the application: the campus check, then the bootstrap. */
export const useStart = (campusCheck: Promise<boolean>) => {
  /** Undefined while the check runs. */
  const [showStudentsSplash, setShowStudentsSplash] = useState<boolean>();
  const [couldContinueLoading, setCouldContinueLoading] = useState(false);
  const [isBootstrapped, setBootstrapped] = useState(false);
  const bootstrap = useApplication(showStudentsSplash !== undefined);

  useEffect(() => {
    campusCheck.then(isSplashDue => {
      setShowStudentsSplash(isSplashDue);
      setCouldContinueLoading(!isSplashDue);
    });
  }, [campusCheck]);

  useEffect(() => {
    if (!bootstrap) {
      return;
    }
    const subscription = new Subscription();
    subscription.add(safeSubscribe(bootstrap.bootstrapped, setBootstrapped));
    if (couldContinueLoading) {
      bootstrap.start(subscription);
    }
    return () => subscription.unsubscribe();
  }, [bootstrap, couldContinueLoading]);

  const onSplashScreenPress = () => {
    setCouldContinueLoading(true);
    Redevu.trackEvent(RedevuEvents.PreLoginClose);
  };

  return {isLoading: !isBootstrapped, showStudentsSplash, onSplashScreenPress};
};
