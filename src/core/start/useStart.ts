import {useEffect, useState} from 'react';
import {trackCampusPicture} from '@/navigation/trackCampusPicture';
import {afterDrawing} from '../afterDrawing';
import {loadUntilThere} from '../loadPatiently';
import type {Campus} from './checkCampusStatus';
import type {Application} from './startApplication';
import type {CampusCheck} from './startUp';

const loadApplication = async ({isStudent}: Campus) =>
  (await import('./startApplication')).startApplication(isStudent);

/** Once the picture is drawn: a browser has to fetch the application and to run it. */
const useApplication = (campus?: Campus) => {
  const [application, setApplication] = useState<Application>();
  useEffect(() => {
    if (campus) {
      return afterDrawing(() => {
        loadUntilThere(() => loadApplication(campus)).then(setApplication);
      });
    }
  }, [campus]);
  return application;
};

/** The way from the first picture to the application: the campus check, then the bootstrap. */
export const useStart = (campusCheck: CampusCheck) => {
  /** Undefined while the check runs. */
  const [campus, setCampus] = useState(campusCheck.outcome);
  const [isSplashPressed, setSplashPressed] = useState(false);
  const [isBootstrapped, setBootstrapped] = useState(false);
  const application = useApplication(campus);
  const couldContinueLoading = isSplashPressed || campus?.isSplashDue === false;

  useEffect(() => {
    campusCheck.whenDone.then(setCampus);
  }, [campusCheck]);

  useEffect(
    () => (couldContinueLoading ? application?.bootstrap(setBootstrapped) : undefined),
    [application, couldContinueLoading],
  );

  const onSplashScreenPress = () => {
    setSplashPressed(true);
    trackCampusPicture('closed');
  };

  return {isLoading: !isBootstrapped, showStudentsSplash: campus?.isSplashDue, onSplashScreenPress};
};
