import {defer, lastValueFrom} from 'rxjs';
import {type ApiError, api, isAnswerLost} from '@/api';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {Logger, LoggerMessages, LoggerServices} from '@/core/logging';
import {resetWithMember} from '@/core/state/memberValues';
import {CredentialsStorage} from '@/services/credentials/CredentialsStorage';
import {pushAddresses, removePushAddresses} from '@/services/pushTokens/pushAddresses';
import {UserDeletion} from '@/services/userDeletion/UserDeletion';
import {context} from '@/stores/context';
import {AuthHeadlessService} from './AuthHeadlessService';
import {clearPersistence} from './clearPersistence';
import {type SessionEnd, SessionService} from './SessionService';

/** The first that is known: of the identity, the profile, the requests; else the server is asked. */
const getUserId = async (action: 'logout' | 'deleteAccount') => {
  const userIdFromIdentity = context.identity.selectors.userId;
  const userIdFromProfile = context.user.profile.selectors.userId;
  const userIdFromApi = api.userId;
  const known = userIdFromIdentity || userIdFromProfile || userIdFromApi;
  if (known) {
    return known;
  }
  const log = (message: string, payload: object) =>
    Logger.shared().log({service: LoggerServices.DeleteLogout, message, payload});
  log(LoggerMessages.UserIdIsUndefined, {
    action,
    userIdFromIdentity,
    userIdFromProfile,
    userIdFromApi,
  });
  const updatedUserId = await lastValueFrom(AuthHeadlessService.shared().reAuthUser$());
  log(LoggerMessages.UpdatedUserId, {action, updatedUserId});
  return updatedUserId;
};

/** On a slow network somebody else may have signed in before an earlier sign-out comes this far. */
const isStillOf = (userId: string) => !api.userId || api.userId === userId;

const logoutPipe = async (userId: string) => {
  if (!isStillOf(userId)) {
    return;
  }
  await lastValueFrom(CredentialsStorage.shared().clearToken());
  clearPersistence(userId);
  context.identity.actions.signOut();
};

const logout = async () => {
  const userId = await getUserId('logout');
  if (userId) {
    await removePushAddresses(userId);
    await logoutPipe(userId);
  }
};

/** The answer to an earlier press was lost: the account may be gone all the same. */
let mayBeDeleted = false;
resetWithMember(() => {
  mayBeDeleted = false;
});

/** The member stays signed in when the server keeps the account. */
const deleteAndLogout = async () => {
  const userId = await getUserId('deleteAccount');
  if (!userId) {
    return;
  }
  await removePushAddresses(userId);
  const failure = await lastValueFrom(UserDeletion.shared(userId).delete()).then(
    () => undefined,
    (error: ApiError) => error,
  );
  const hasSessionEnded = failure?.status === 401;
  const isDeleted = !failure || failure.status === 404 || (hasSessionEnded && mayBeDeleted);
  if (isDeleted || hasSessionEnded) {
    mayBeDeleted = false;
    await logoutPipe(userId);
  } else {
    mayBeDeleted ||= isAnswerLost(failure);
    SessionService.shared().resetManualDeleteRequested();
    pushAddresses().forEach(address => address.restore());
  }
  if (!isDeleted) {
    showSomethingWentWrongAlert();
  }
};

export const sessionEnd: SessionEnd = {
  logout: () => defer(logout),
  deleteAndLogout: () => defer(deleteAndLogout),
};
