import {UserGender} from '@/api/enumerations';
import {DROPPED, isDropped} from '@/core/dropped';
import {Flux, finished} from '@/core/flux';
import {Logger} from '@/core/logging';
import {CANCELED} from '@/core/Result';
import {isIOS} from '@/platform/device';
import {showAlert} from '@/platform/dialogs';
import {facebookSignIn} from '@/platform/facebookSignIn';
import type {FacebookProfile} from '@/platform/facebookSignIn/types';
import {openSystemSettings} from '@/platform/systemSettings';
import {strings} from '@/resources/strings';
import {AdTrackingOffering} from '@/services/tracking/AdTrackingOffering';
import {context} from '@/stores/context';
import {beforeOwnAnswers} from './accountFilling';
import {dropIfSignedIn, makeAccount} from './signUpWithProvider';

const FIELDS = [
  'email',
  'first_name',
  'picture.type(large).width(540)',
  'gender',
  'birthday',
  'location',
];

const GENDERS: Record<string, string | undefined> = {
  male: UserGender.Male,
  female: UserGender.Female,
};

/** Month, day and year as a day of the calendar, which no time zone moves. */
const birthdayOf = (text = '') => {
  const [, month, day, year] = text.match(/^(\d{2})\/(\d{2})\/(\d{4})$/) ?? [];
  const date = new Date(`${year}-${month}-${day}T00:00:00.000Z`);
  // A day that a month does not have would become one of the next.
  return date.getUTCDate() === Number(day) ? date.toISOString() : undefined;
};

export const profilePatch = ({first_name: name, gender = '', birthday}: FacebookProfile) => ({
  name,
  ...(GENDERS[gender] && {gender: GENDERS[gender]}),
  ...(birthdayOf(birthday) && {birthday: birthdayOf(birthday)}),
});

const uploadPicture = async (address: string) => {
  const {identity, objectStorage, user} = context;
  const id = identity.selectors.userId;
  const isWanted = Flux.shared().followMember();
  const uri = await facebookSignIn.downloadPicture(address);
  if (!isWanted()) {
    throw DROPPED;
  }
  const file = {uri, name: `${id}_thumbnail_.jpeg`, type: 'image/jpeg'};
  await finished(done => objectStorage.actions.post(`/users/${id}/photos`, file, [], done));
  const [basename = ''] = objectStorage.selectors.files;
  const {thumbnail} = user.profile.selectors;
  if (thumbnail && thumbnail !== basename) {
    // The member has chosen a picture meanwhile.
    return;
  }
  await finished(done => user.media.actions.updateThumbnail(basename, done));
  user.profile.actions.actualize({thumbnail: basename});
};

/** What the new account is given is a convenience: the questionnaire asks for what is missing. */
const fillAccount = async (profile: FacebookProfile) => {
  const picture = profile.picture?.data?.url;
  const details = finished(done => context.user.profile.actions.patch(profilePatch(profile), done));
  beforeOwnAnswers(details);
  const steps = [details, picture ? uploadPicture(picture) : undefined];
  for (const outcome of await Promise.allSettled(steps)) {
    if (outcome.status === 'rejected' && !isDropped(outcome.reason)) {
      const {code, status, message} = outcome.reason ?? {};
      Logger.shared().log({
        service: 'facebook-sign-up',
        message: 'account-not-filled',
        payload: {error: {code, status, message}},
      });
    }
  }
};

/** Else the next attempt would take the same account without asking. */
const orLogOut = async <T>(work: () => Promise<T>) => {
  try {
    return await work();
  } catch (error) {
    facebookSignIn.logOut();
    throw error;
  }
};

/** Where an iPhone allows no tracking, Facebook gives neither the token nor the profile. */
const isUsable = async () => {
  const isAllowed = !isIOS || (await AdTrackingOffering.shared().ask());
  if (!isAllowed) {
    showAlert(strings['facebook-oauth-button-title'], strings['facebook-needs-tracking'], [
      {text: strings.close, style: 'cancel'},
      {text: strings['allow-in-settings'], onPress: () => void openSystemSettings()},
    ]);
  }
  return isAllowed;
};

const givenUp = () => Object.assign(new Error('The sign-in was given up'), {code: CANCELED});

/** Signs members in with their Facebook account. */
export const FacebookAuth = {
  async auth(scopes: string[], signUpEnabled: boolean) {
    if (!(await isUsable()) || !(await orLogOut(() => facebookSignIn.logIn(scopes)))) {
      throw givenUp();
    }
    await orLogOut(async () => {
      const token = await facebookSignIn.getAccessToken();
      const user = await facebookSignIn.getProfile(FIELDS);
      await FacebookAuth.authorize({token, user}, signUpEnabled);
    });
  },

  /** An account that exists already rejects with "Authorized" when it might have been made. */
  async authorize({token, user}: {token: string; user: FacebookProfile}, signUpEnabled: boolean) {
    const {signInViaOAuth2} = context.identity.actions;
    if (!signUpEnabled) {
      dropIfSignedIn();
      await finished(done => signInViaOAuth2('facebook', token, done));
      return;
    }
    await makeAccount('facebook', token);
    // Not waited for: the questionnaire has to be prepared before it can be answered.
    fillAccount(user);
  },
};
