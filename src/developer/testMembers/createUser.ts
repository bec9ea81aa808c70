import {api, axiosErrorAdapter, type ServerAiPreferences, type WaitListTag} from '@/api';
import {basicAuthorizationOf} from '@/api/basicAuthorizationOf';
import {buildSettings} from '@/core/config/buildSettings';
import type {UploadFile} from '@/services/mediaPicker/fileAdapters';
import {context} from '@/stores/context';
import type {UserDraft} from './generatorForm';
import {getRandomIndex, getRootEmailForGender} from './testAddresses';
import {uploadPhotos} from './uploadPhotos';

export type TestPhoto = {mediaFile: UploadFile; fromCamera: boolean};
type Creation = TestPhoto & {email: string; userDraft: UserDraft};
type Account = {id: string; token: string; email: string};

const ATTEMPTS = 4;
const RETRY_PAUSE = 5000;
const LAST_PAUSE = 1000;
const COMPANIONS: Record<string, ServerAiPreferences['gender']> = {woman: 'fem', man: 'mal'};

const pause = (time: number) => new Promise(resolve => setTimeout(resolve, time));

const createAccount = async (email: string, draft: UserDraft, attempt = 1): Promise<Account> => {
  const password = buildSettings.testMemberPassword;
  try {
    const identity = api.identity(basicAuthorizationOf(email, password));
    const {data, headers} = await identity.put({email, password});
    return {id: String(data?.id ?? ''), token: headers['x-token'], email};
  } catch (failure) {
    const error = axiosErrorAdapter(failure);
    if (attempt === ATTEMPTS) {
      throw error;
    }
    if (error.status === 400 && error.src === 'email') {
      return createAccount(
        getRootEmailForGender(draft.gender, getRandomIndex()),
        draft,
        attempt + 1,
      );
    }
    await pause(RETRY_PAUSE);
    return createAccount(email, draft, attempt + 1);
  }
};

const fillIn = async (id: string, {userDraft, mediaFile, fromCamera}: Creation) => {
  const {name, height, gender, preferences, tags, waitListTag} = userDraft;
  const birthday = new Date(userDraft.birthday).toUTCString();
  const companion = COMPANIONS[preferences['gender-identity'] ?? ''] ?? 'other';
  const user = api.user(id);
  await user.patch({name, height, gender, birthday});
  await Promise.all([
    user.ai.preferences.patch({gender: companion, personality: 'flirty', name, birthday}),
    user.preferences.orvel.patch(preferences),
  ]);
  await uploadPhotos(id, mediaFile, fromCamera);
  await Promise.all(tags.map(tag => user.tags.put(tag)));
  if (waitListTag) {
    await user.tags.waitList.put([waitListTag as WaitListTag]);
  }
};

/** To the demo account if it had them, or to a member who has signed in meanwhile. */
const giveCredentialsBack = (formerId: string) => {
  const {id, token = '', demoUserId, demoUserToken = ''} = context.identity.store.getState();
  if (id) {
    api.setCredentials(id, token);
  } else if (formerId === demoUserId) {
    api.setCredentials(formerId, demoUserToken);
  } else {
    api.clearCredentials();
  }
};

/**
 * Makes a complete member and gives their address, a fresh one if the server refused the first. It
 * borrows the credentials of all requests, so creations must not overlap.
 */
export const createUser = async (creation: Creation) => {
  const {id, token, email} = await createAccount(creation.email, creation.userDraft);
  if (!id) {
    throw new Error('The answer names no member');
  }
  const formerId = api.userId;
  api.setCredentials(id, token);
  try {
    await fillIn(id, creation);
  } finally {
    giveCredentialsBack(formerId);
  }
  await pause(LAST_PAUSE);
  return email;
};
