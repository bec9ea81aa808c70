import {
  concatMap,
  defer,
  distinctUntilChanged,
  first,
  from,
  map,
  type Observable,
  of,
  Subject,
  withLatestFrom,
} from 'rxjs';
import type {ApiError} from '@/api';
import {Config} from '@/core/config';
import {finished} from '@/core/flux';
import {singleton} from '@/core/singleton';
import {compactMap} from '@/core/streams';
import {context} from '@/stores/context';
import {emailIsValid, parseEmail} from './emailAddress';
import {ChangeEmailResult, ChangePasswordResult} from './results';

/** Outside accounts that may come without an address, by the word that opens the one made up. */
const PREFIXES = {apple: 'apple', facebook: 'fb'} as const;
type OAuthSystem = keyof typeof PREFIXES;

/** The signed-in member's own address and password. Nothing is sent before a stream is subscribed. */
export class UserCredentials {
  static readonly shared = singleton(() => new UserCredentials());

  private readonly changed = new Subject<void>();
  /** After each change of the password. */
  readonly changePasswordIntent = this.changed.asObservable();

  readonly email: Observable<string | null> = context.identity.selectors.email$.pipe(
    map(email => email ?? null),
    distinctUntilChanged(),
  );

  emailIsValid = emailIsValid;
  parseEmail = parseEmail;

  changePassword = (password: string) =>
    defer(async () => {
      await finished(done => context.identity.actions.patch({password}, done));
      this.changed.next();
      return ChangePasswordResult.success;
    });

  changeEmail = (email: string): Observable<ChangeEmailResult> =>
    emailIsValid(email)
      ? this.emailIsReal(email).pipe(
          concatMap(isReal => (isReal ? from(patchEmail(email)) : of(ChangeEmailResult.notReal))),
        )
      : of(ChangeEmailResult.invalidFormat);

  /** An address that was judged before is answered at once. */
  emailIsReal = (email: string) =>
    defer(() => {
      const {actions, selectors} = context.emailAddresses;
      actions.validate(email);
      return selectors.validatedEmails$.pipe(
        compactMap(emails => emails[email]),
        first(),
      );
    });

  /** An address for somebody whose outside account gave none. */
  generateFallbackEmail = (id: string, system: OAuthSystem) =>
    this.fallbackDomain().pipe(map(domain => `${PREFIXES[system]}-${id}@${domain}`));

  /** Whether the member's address was made up for that system, whoever it was made for. */
  emailIsFallbackFor = (_id: string, system: OAuthSystem) =>
    this.fallbackDomain().pipe(
      withLatestFrom(this.email),
      map(
        ([domain, email]) =>
          email !== null &&
          email.startsWith(`${PREFIXES[system]}-`) &&
          email.endsWith(`@${domain}`),
      ),
    );

  private fallbackDomain = () =>
    Config.shared().fallbackEmailDomain.pipe(
      compactMap(domain => domain),
      first(),
    );
}

const patchEmail = async (email: string) => {
  try {
    await finished(done => context.identity.actions.patch({email: email.trim()}, done));
    return ChangeEmailResult.success;
  } catch (error) {
    const {status, src} = error as ApiError;
    if (status === 400 && src === 'email') {
      return ChangeEmailResult.alreadyTaken;
    }
    throw error;
  }
};
