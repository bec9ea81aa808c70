import {lastValueFrom} from 'rxjs';
import type {ApiError} from '@/api';
import {isDropped} from '@/core/dropped';
import {finished} from '@/core/flux';
import {CredentialsStorage} from '@/services/credentials/CredentialsStorage';
import {context} from '@/stores/context';
import {isRefused} from '@/stores/shared/untilAnswered';

const isSignedIn = () => Boolean(context.identity.selectors.userId);

/**
 * Signs the member in with the stored token; one that the server refuses is forgotten. Any other
 * failure rejects, unless somebody else has signed the member in meanwhile.
 */
export const checkAuth = async (): Promise<void> => {
  const credentials = CredentialsStorage.shared();
  try {
    const token = isSignedIn() ? null : await lastValueFrom(credentials.getToken());
    if (token) {
      await finished(done => context.identity.actions.auth(token, done));
    }
  } catch (error) {
    if (isRefused(error as ApiError)) {
      await lastValueFrom(credentials.clearToken());
      await checkAuth();
    } else if (!isSignedIn() && !isDropped(error)) {
      throw error;
    }
  }
};
