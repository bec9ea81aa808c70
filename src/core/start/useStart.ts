import {useEffect, useState} from 'react';
import {Subscription} from 'rxjs';
import {Redevu, RedevuEvents} from '@/analytics';
import {ApplicationBootstrap} from '../bootstrap/ApplicationBootstrap';
import {safeSubscribe} from '../streams';
import {checkCampusStatus} from './checkCampusStatus';

/** The way from the first picture to the application: the campus check, then the bootstrap. */
export const useStart = () => {
  /** Undefined while the check runs. */
  const [showStudentsSplash, setShowStudentsSplash] = useState<boolean>();
  const [couldContinueLoading, setCouldContinueLoading] = useState(false);
  const [isBootstrapped, setBootstrapped] = useState(false);

  useEffect(() => {
    checkCampusStatus().then(isSplashDue => {
      setShowStudentsSplash(isSplashDue);
      setCouldContinueLoading(!isSplashDue);
    });
  }, []);

  useEffect(() => {
    const subscription = new Subscription();
    const bootstrap = ApplicationBootstrap.shared();
    subscription.add(safeSubscribe(bootstrap.bootstrapped, setBootstrapped));
    if (couldContinueLoading) {
      bootstrap.start(subscription);
    }
    return () => subscription.unsubscribe();
  }, [couldContinueLoading]);

  const onSplashScreenPress = () => {
    setCouldContinueLoading(true);
    Redevu.trackEvent(RedevuEvents.PreLoginClose);
  };

  return {isLoading: !isBootstrapped, showStudentsSplash, onSplashScreenPress};
};
