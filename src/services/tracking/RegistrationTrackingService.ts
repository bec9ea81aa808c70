import {AppsFlyerEvent} from '@/analytics/AppsFlyerEvent';
import {AppsFlyerTracker} from '@/analytics/AppsFlyerTracker';
import {FirebaseEvent} from '@/analytics/FirebaseEvent';
import {FirebaseTracker} from '@/analytics/FirebaseTracker';
import {context} from '@/stores/context';
import {AuthorizationMethod} from '@/stores/identity/authorization';
import type {IdentityState} from '@/stores/identity/identityState';
import {Service} from '../components/Service';

/** What each way in is called; a stored token is no way in. */
const METHODS: Partial<Record<AuthorizationMethod, {signUp?: string; name: string}>> = {
  [AuthorizationMethod.SignUpGoogle]: {signUp: 'google', name: 'GOOGLE'},
  [AuthorizationMethod.SignInGoogle]: {name: 'GOOGLE'},
  [AuthorizationMethod.SignUpApple]: {signUp: 'apple', name: 'APPLE'},
  [AuthorizationMethod.SignInApple]: {name: 'APPLE'},
  [AuthorizationMethod.SignUpFacebook]: {signUp: 'facebook', name: 'FB'},
  [AuthorizationMethod.SignInFacebook]: {name: 'FB'},
  [AuthorizationMethod.SignUpPassword]: {signUp: 'password', name: 'EMAIL'},
  [AuthorizationMethod.SignInPassword]: {name: 'EMAIL'},
};

const track = (method?: AuthorizationMethod) => {
  const known = method && METHODS[method];
  if (!known) {
    return;
  }
  const {signUp, name} = known;
  const firebase = FirebaseTracker.shared();
  if (signUp) {
    AppsFlyerTracker.shared().trackEvent(AppsFlyerEvent.CompleteRegistration, {
      af_registration_method: signUp,
    });
    firebase.trackEvent(FirebaseEvent.CompleteRegistration, {sign_up_method: name});
  } else {
    firebase.trackEvent(FirebaseEvent.Login, {LOGIN_METHOD: name});
  }
  if (name !== 'EMAIL') {
    // Reports rely on this order: the value stands where the property's name belongs.
    firebase.setUserProperty('YES', `USER_${name}`);
  }
};

/** Reports who signs up and who signs in, and how. */
export class RegistrationTrackingService extends Service {
  static displayName = 'service.tracking.registration';

  private userId = context.identity.selectors.userId;
  private stop?: () => void;

  componentDidMount() {
    this.stop = context.identity.store.listen(this.onIdentity);
  }

  componentWillUnmount() {
    this.stop?.();
  }

  private onIdentity = ({id, authorizationMethod}: IdentityState) => {
    if (id && id !== this.userId) {
      track(authorizationMethod);
    }
    this.userId = id;
  };
}
