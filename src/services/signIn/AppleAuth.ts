import {defer, lastValueFrom} from 'rxjs';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {isDropped} from '@/core/dropped';
import {Persistence} from '@/core/persistence';
import {CANCELED, Result} from '@/core/Result';
import {singleton} from '@/core/singleton';
import {type AppleAuthInfo, appleAuthInfoStorage} from '@/core/state';
import {appleSignIn} from '@/platform/appleSignIn';
import {context} from '@/stores/context';
import {isAuthorized} from '@/stores/identity/authorized';
import {UserCredentials} from '../userCredentials/UserCredentials';
import {signUpWithProvider} from './signUpWithProvider';

type KnownInfo = Pick<AppleAuthInfo, 'email' | 'fullName'>;

const SCOPE = 'apple-sign-in';
const KEY = 'authentication-info';

/** Apple tells them only once, so the device remembers them for each person. */
const rememberedInfo = async (user: string, {email, fullName}: KnownInfo): Promise<KnownInfo> => {
  const persistence = Persistence.shared(SCOPE, user);
  if (email) {
    await persistence.storeAsync(KEY, {email, fullName});
    return {email, fullName};
  }
  return (await persistence.loadAsync(KEY)) ?? {email: null, fullName: null};
};

/** Signs members in with their Apple account. */
export class AppleAuth {
  static readonly shared = singleton(() => new AppleAuth());

  /** Emits the id of a new member; an account that exists fails with "Authorized" and is signed in. */
  auth = () =>
    defer(async () => {
      try {
        await this.makeAuthRequest(await this.getAuthInfo());
        return Result.success(context.identity.selectors.userId);
      } catch (error) {
        throw isAuthorized(error) ? error : Result.failure(CANCELED);
      }
    });

  /** Asks Apple who signs in. The questionnaire suggests the name that is learned here. */
  getAuthInfo = async (): Promise<AppleAuthInfo> => {
    const answer = await appleSignIn.signIn();
    const {email, fullName} = await rememberedInfo(answer.user, answer);
    const info = {
      ...answer,
      fullName,
      email:
        email ??
        (await lastValueFrom(UserCredentials.shared().generateFallbackEmail(answer.user, 'apple'))),
    };
    const isComplete = Boolean(info.authorizationCode && info.identityToken);
    if (!isComplete || !(await appleSignIn.isAuthorized(answer.user))) {
      throw new Error('Apple has not authorized the account');
    }
    appleAuthInfoStorage.setAuthInfo(info);
    return info;
  };

  makeAuthRequest = async ({identityToken, fullName}: AppleAuthInfo) => {
    try {
      await signUpWithProvider('apple', identityToken ?? '', fullName?.givenName);
    } catch (error) {
      if (!isAuthorized(error)) {
        // Whoever signs up next may be somebody else.
        appleAuthInfoStorage.setAuthInfo(null);
        if (!isDropped(error)) {
          showSomethingWentWrongAlert();
        }
      }
      throw error;
    }
  };
}
