import {readDeviceToken} from '@/services/credentials/readDeviceToken';
import {locate} from '@/services/deviceLocation/locate';
import {ignoreFailure, logFailure} from '../guard';
import {PersistenceKeys, PersistenceScopes} from '../persistence/keys';
import {StoredValues} from '../persistence/StoredValues';
import {within} from '../within';

const CAMPUS_CITY = 'Los Angeles';
/** Nothing is drawn meanwhile. */
const LONGEST_WAIT = 1500;

const storedValues = new StoredValues(PersistenceScopes.Campus);

const store = (isStudent: boolean) =>
  storedValues
    .storeAsync(PersistenceKeys.IsCampusStudent, isStudent)
    .catch(logFailure('Storing the campus check'));

const isInCampusCity = async () => {
  const answer = locate().then(({city}) => city === CAMPUS_CITY);
  try {
    return await within(LONGEST_WAIT, answer);
  } catch (error) {
    // An answer that comes too late for this start counts for the next.
    answer.then(isThere => (isThere ? store(true) : undefined), ignoreFailure);
    throw error;
  }
};

export type Campus = {isStudent: boolean; isSplashDue: boolean};

const readCampus = async (): Promise<Campus> => {
  const [token, stored] = await Promise.all([
    readDeviceToken(),
    storedValues.loadAsync(PersistenceKeys.IsCampusStudent),
  ]);
  if ((token.own || token.stored) && !token.isClearing) {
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
  const campus = await readCampus().catch(() => ({
    isStudent: false,
    isSplashDue: false,
  }));
  store(campus.isStudent);
  return campus;
};
