import {lastValueFrom} from 'rxjs';
import {CredentialsStorage} from '@/services/credentials/CredentialsStorage';
import {locate} from '@/services/deviceLocation/locate';
import {LocationCheckerService} from '@/services/locationChecker/LocationCheckerService';
import {ignoreFailure} from '../guard';
import {Persistence, PersistenceKeys, PersistenceScopes} from '../persistence';
import {within} from '../within';

const CAMPUS_CITY = 'Los Angeles';
/** Nothing is drawn meanwhile. */
const LONGEST_WAIT = 1500;

const campus = () => Persistence.shared(PersistenceScopes.Campus);

const isInCampusCity = async () => {
  const answer = locate().then(({city}) => city === CAMPUS_CITY);
  try {
    return await within(LONGEST_WAIT, answer);
  } catch (error) {
    // An answer that comes too late for this start counts for the next.
    answer
      .then(isThere =>
        isThere ? campus().storeAsync(PersistenceKeys.IsCampusStudent, true) : undefined,
      )
      .catch(ignoreFailure);
    throw error;
  }
};

type Campus = {isStudent: boolean; isSplashDue: boolean};

const readCampus = async (): Promise<Campus> => {
  const token = await lastValueFrom(CredentialsStorage.shared().getToken());
  const stored = await campus().loadAsync<boolean>(PersistenceKeys.IsCampusStudent);
  if (token) {
    return {isStudent: Boolean(stored), isSplashDue: false};
  }
  const isStudent = Boolean(stored ?? (await isInCampusCity()));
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
