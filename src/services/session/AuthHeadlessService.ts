import {defer, firstValueFrom} from 'rxjs';
import {api, authorizationOf} from '@/api';
import {Logger, LoggerMessages, LoggerServices} from '@/core/logging';
import {singleton} from '@/core/singleton';
import {safeSubscribe} from '@/core/streams';
import {CredentialsStorage} from '@/services/credentials/CredentialsStorage';
import {context} from '@/stores/context';

const storedToken = () => firstValueFrom(CredentialsStorage.shared().getToken());

/** Signs the member in without a screen. */
export class AuthHeadlessService {
  static readonly shared = singleton(() => new AuthHeadlessService());

  /** Once for each start of the application. A token that is refused stays for the loading screen. */
  start() {
    safeSubscribe(defer(storedToken), token => {
      if (token) {
        context.identity.actions.auth(token);
      }
    });
  }

  /** The id that belongs to the stored token, or nothing. Signs nobody in. */
  reAuthUser$() {
    return defer(async () => {
      const token = await storedToken();
      if (!token) {
        Logger.shared().log({
          service: LoggerServices.DeleteLogout,
          message: LoggerMessages.CredentialsStorageTokenUndefined,
          payload: {token},
        });
        return undefined;
      }
      try {
        const {data} = await api.identity(authorizationOf(token)).get();
        return String(data.id);
      } catch {
        return undefined;
      }
    });
  }
}
