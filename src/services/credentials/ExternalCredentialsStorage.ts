import {defer, filter, firstValueFrom} from 'rxjs';
import {api, authorizationOf} from '@/api';
import {ConfigResolver} from '@/core/config/ConfigResolver';
import {isConfigLoaded$} from '@/core/config/isConfigLoaded';
import {ignoreFailure} from '@/core/guard';
import {singleton} from '@/core/singleton';
import {within} from '@/core/within';
import {deviceId} from '@/platform/deviceId';

/** What devices give that have no id of their own; several of them share each. */
const PLACEHOLDERS = /^(|unknown|null|undefined|[0:-]+|9774d56d682e549c|02:00:00:00:00:00)$/i;

/** The start waits for it. */
const LONGEST_READ = 3000;

/** Whoever asks for the token before there is a configuration does not wait for one. */
const isSwitchedOn = async () =>
  isConfigLoaded$.value &&
  firstValueFrom(
    ConfigResolver.shared().paramWithPath<boolean>('features.external-token-storage-enabled'),
  );

/**
 * A copy of the session token on the server, under the device's id. Whoever names the id gets the
 * token, so the switch in the configuration is off by default and an id that is not this device's
 * alone is never used.
 */
export class ExternalCredentialsStorage {
  static readonly shared = singleton(() => new ExternalCredentialsStorage());

  private readonly udid = deviceId().catch(() => null);
  /** Sent in this run; the same token is not sent twice. */
  private lastCommitedToken?: string;

  /** The server hears of writes and clearings in their order, however slow it is. */
  private lastChange: Promise<unknown> = Promise.resolve();

  /** Null when there is none, when it is not to be used and when the request fails. */
  getToken() {
    return defer(async () => {
      try {
        const copy = (await isSwitchedOn()) && (await this.copy());
        return (copy && (await within(LONGEST_READ, copy.get())).data.token) || null;
      } catch {
        return null;
      }
    });
  }

  /** Gives null as well when nothing had to be sent. */
  setToken(token: string) {
    return this.inOrder(async () => {
      const copy =
        token !== this.lastCommitedToken && (await isSwitchedOn()) && (await this.copy());
      if (!copy) {
        return null;
      }
      this.lastCommitedToken = token;
      try {
        // Only the token's own session may store it, and at the start nobody is signed in yet.
        return await copy.patch({token}, {authorization: authorizationOf(token)});
      } catch {
        this.lastCommitedToken = undefined;
        return null;
      }
    });
  }

  /** Fails when the copy stays: the caller has to try again. */
  clearToken() {
    return this.inOrder(async () => {
      // Before the configuration is loaded nobody knows whether there is a copy.
      await firstValueFrom(isConfigLoaded$.pipe(filter(Boolean)));
      const copy = (await isSwitchedOn()) && (await this.copy());
      if (!copy) {
        return null;
      }
      this.lastCommitedToken = undefined;
      return copy.patch({token: null});
    });
  }

  private inOrder<T>(change: () => Promise<T>) {
    return defer(() => {
      const result = this.lastChange.then(change);
      this.lastChange = result.catch(ignoreFailure);
      return result;
    });
  }

  private async copy() {
    const udid = await this.udid;
    return udid && !PLACEHOLDERS.test(udid) ? api.objects.token(udid) : undefined;
  }
}
