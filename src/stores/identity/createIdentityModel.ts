import {realtimeEvents} from '@/api/realtime/realtimeEvents';
import {WsEventType} from '@/api/realtime/wsEventType';
import {defineModel, Flux, selectorsOf} from '@/core/flux';
import {safeSubscribe} from '@/core/streams';
import {SessionService} from '@/services/session/SessionService';
import {createIdentityActions} from './createIdentityActions';
import {initialIdentityState, withDemoAccount, withIdentity} from './identityState';

/** A member who deletes the account is suspended on the way; that sign-out is under way already. */
const onSuspended = () => {
  const session = SessionService.shared();
  if (!session.isManualDeleteRequested) {
    safeSubscribe(session.logout());
  }
};

export const IdentityModel = defineModel({
  name: 'domain-identity.default',
  state: initialIdentityState,
  actions: createIdentityActions,
  on: {
    auth: withIdentity,
    signUp: withIdentity,
    loginUser: withIdentity,
    signUpViaOAuth2: withIdentity,
    signInViaOAuth2: withIdentity,
    patch: withIdentity,
    actualize: withIdentity,
    createDemoUser: withDemoAccount,
    deleteDemoUser: withDemoAccount,
    initDemoUser: withDemoAccount,
  },
  onCreated: ({store, actions}) => {
    store.bindAction(actions.signOut, () => store.recycle());
    realtimeEvents.addListener(WsEventType.UserSuspended, onSuspended);
    store.listen(({id}) => Flux.shared().setMember(id));
  },
});

/** Who is signed in, and the demo account that stands in while nobody is. */
export const createIdentityModel = () => {
  const {store, actions} = Flux.shared().get(IdentityModel);
  const selectors = selectorsOf(store, {
    userId: state => state.id,
    token: state => state.token,
    email: state => state.email,
    authorizationAction: state => state.authorizationAction,
    demoUserId: state => state.demoUserId,
    demoUserToken: state => state.demoUserToken,
  });
  return {store, actions, selectors};
};
