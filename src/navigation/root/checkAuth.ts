import {lastValueFrom} from 'rxjs';
import type {ApiError} from '@/api';
import {CredentialsStorage} from '@/services/credentials/CredentialsStorage';
import {context} from '@/stores/context';
import {showNetworkAlert} from './showNetworkAlert';

const isSignedIn = () => Boolean(context.identity.selectors.userId);

const auth = (token: string) =>
  new Promise<void>((resolve, reject) => {
    context.identity.actions.auth(token, error => (error ? reject(error) : resolve()));
  });

const isRefused = (error: unknown) => {
  const {status} = (error ?? {}) as ApiError;
  return status === 401 || status === 403;
};

/**
 * Signs the member in with the stored token; one that the server refuses is forgotten. Anything else
 * is told, and tried again. Somebody else may sign the member in meanwhile.
 */
export const checkAuth = async (): Promise<void> => {
  const credentials = CredentialsStorage.shared();
  try {
    const token = isSignedIn() ? null : await lastValueFrom(credentials.getToken());
    if (token) {
      await auth(token);
    }
  } catch (error) {
    if (isRefused(error)) {
      await lastValueFrom(credentials.clearToken());
      await checkAuth();
    } else if (!isSignedIn()) {
      showNetworkAlert(checkAuth);
    }
  }
};
