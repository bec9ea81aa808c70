import {File, Paths} from 'expo-file-system';
import {
  AccessToken,
  GraphRequest,
  GraphRequestManager,
  LoginManager,
  Settings,
} from 'react-native-fbsdk-next';
import type {FacebookProfile, FacebookSignIn} from './types';

export const facebookSignIn: FacebookSignIn = {
  logIn: async permissions => {
    // It does nothing, and tells nobody anything, before somebody wants to sign in with it.
    Settings.initializeSDK();
    const {isCancelled} = await LoginManager.logInWithPermissions(permissions);
    return !isCancelled;
  },
  logOut: () => LoginManager.logOut(),
  getAccessToken: async () => {
    const token = await AccessToken.getCurrentAccessToken();
    if (!token) {
      throw new Error('Facebook gave no token');
    }
    return String(token.accessToken);
  },
  getProfile: fields =>
    new Promise<FacebookProfile>((resolve, reject) => {
      const request = new GraphRequest(`/me?fields=${fields.join(',')}`, {}, (error, profile) =>
        error ? reject(error) : resolve(profile as FacebookProfile),
      );
      new GraphRequestManager().addRequest(request).start();
    }),
  downloadPicture: async address => {
    const place = new File(Paths.cache, 'facebook-picture.jpeg');
    const {uri} = await File.downloadFileAsync(address, place, {idempotent: true});
    return uri;
  },
};
