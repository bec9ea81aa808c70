import {lastValueFrom} from 'rxjs';
import {CredentialsStorage} from '@/services/credentials/CredentialsStorage';
import {locate} from '@/services/deviceLocation/locate';
import {LocationCheckerService} from '@/services/locationChecker/LocationCheckerService';
import {Persistence, PersistenceKeys, PersistenceScopes} from '../persistence';

const CAMPUS_CITY = 'Los Angeles';

type Campus = {isStudent: boolean; isSplashDue: boolean};

const readCampus = async (): Promise<Campus> => {
  const token = await lastValueFrom(CredentialsStorage.shared().getToken());
  const stored = await Persistence.shared(PersistenceScopes.Campus).loadAsync<boolean>(
    PersistenceKeys.IsCampusStudent,
  );
  if (token) {
    return {isStudent: Boolean(stored), isSplashDue: false};
  }
  const isStudent = Boolean(stored ?? (await locate()).city === CAMPUS_CITY);
  return {isStudent, isSplashDue: isStudent};
};

/**
 * Whether the start waits at the campus picture. The server is asked for the city only once: every
 * outcome, a failure too, is what the next start reads.
 */
export const checkCampusStatus = async () => {
  const {isStudent, isSplashDue} = await readCampus().catch(() => ({
    isStudent: false,
    isSplashDue: false,
  }));
  LocationCheckerService.shared().setIsCampusStudent(isStudent);
  return isSplashDue;
};
