import {File, Paths} from 'expo-file-system';
import {ignoreFailure} from '@/core/guard';
import {hasService} from '../hasService';
import type {FacebookProfile, FacebookSignIn} from './types';

const load = async () => {
  if (!hasService.facebookSignIn) {
    throw new Error('This build has no Facebook id');
  }
  return import('react-native-fbsdk-next');
};

export const facebookSignIn: FacebookSignIn = {
  logIn: async permissions => {
    const {LoginManager, Settings} = await load();
    // It does nothing, and tells nobody anything, before somebody wants to sign in with it.
    Settings.initializeSDK();
    const {isCancelled} = await LoginManager.logInWithPermissions(permissions);
    return !isCancelled;
  },
  logOut: () => {
    load()
      .then(({LoginManager}) => LoginManager.logOut())
      .catch(ignoreFailure);
  },
  getAccessToken: async () => {
    const {AccessToken} = await load();
    const token = await AccessToken.getCurrentAccessToken();
    if (!token) {
      throw new Error('Facebook gave no token');
    }
    return String(token.accessToken);
  },
  getProfile: async fields => {
    const {GraphRequest, GraphRequestManager} = await load();
    return new Promise<FacebookProfile>((resolve, reject) => {
      const request = new GraphRequest(`/me?fields=${fields.join(',')}`, {}, (error, profile) =>
        error ? reject(error) : resolve(profile as FacebookProfile),
      );
      new GraphRequestManager().addRequest(request).start();
    });
  },
  downloadPicture: async address => {
    const place = new File(Paths.cache, 'facebook-picture.jpeg');
    const {uri} = await File.downloadFileAsync(address, place, {idempotent: true});
    return uri;
  },
};
