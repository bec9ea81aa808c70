import {defer, first, firstValueFrom, of} from 'rxjs';
import {api, authorizationOf} from '@/api';
import {ConfigResolver} from '@/core/config/ConfigResolver';
import {singleton} from '@/core/singleton';
import {deviceId} from '@/platform/deviceId';
import {context} from '@/stores/context';

/** What devices give that have no id of their own; several of them share each. */
const PLACEHOLDERS = /^(|unknown|null|undefined|[0:-]+|9774d56d682e549c|02:00:00:00:00:00)$/i;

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

  // The first picture asks for the token before there is a configuration: the switch is off then.
  private readonly featureEnabled = defer(() =>
    'config' in context
      ? ConfigResolver.shared().paramWithPath<boolean>('features.external-token-storage-enabled')
      : of(false),
  );

  /** Null when there is none, when it is not to be used and when the request fails. */
  getToken() {
    return defer(async () => {
      try {
        const copy = (await firstValueFrom(this.featureEnabled)) && (await this.copy());
        return (copy && (await copy.get()).data.token) || null;
      } catch {
        return null;
      }
    });
  }

  /** Gives null as well when nothing had to be sent. */
  setToken(token: string) {
    return defer(async () => {
      if (token === this.lastCommitedToken || !(await firstValueFrom(this.featureEnabled))) {
        return null;
      }
      const copy = await this.copy();
      if (!copy || token === this.lastCommitedToken) {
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
    return defer(async () => {
      // Before the configuration is loaded nobody knows whether there is a copy.
      const isEnabled = this.featureEnabled.pipe(first(value => value !== undefined));
      const copy = (await firstValueFrom(isEnabled)) && (await this.copy());
      if (!copy) {
        return null;
      }
      this.lastCommitedToken = undefined;
      return copy.patch({token: null});
    });
  }

  private async copy() {
    const udid = await this.udid;
    return udid && !PLACEHOLDERS.test(udid) ? api.objects.token(udid) : undefined;
  }
}
