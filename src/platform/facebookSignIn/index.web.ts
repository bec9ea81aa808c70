import {askForAccount} from '../accountSheet/askForAccount.web';
import {pageTracking} from '../adTracking/pageTracking.web';
import {isIOS} from '../device';
import type {FacebookSignIn} from './types';

const CANCELED = 'canceled';

let account = {email: '', name: ''};

const SIZE = 540;

/** A picture with the first letter of the name. */
const drawPicture = (name: string) => {
  const canvas = document.createElement('canvas');
  canvas.width = SIZE;
  canvas.height = SIZE;
  const pen = canvas.getContext('2d');
  if (pen) {
    pen.fillStyle = '#e1aee5';
    pen.fillRect(0, 0, SIZE, SIZE);
    pen.fillStyle = '#101014';
    pen.font = `600 ${SIZE / 2}px poppins`;
    pen.textAlign = 'center';
    pen.textBaseline = 'middle';
    pen.fillText(name.charAt(0).toUpperCase(), SIZE / 2, SIZE / 2);
  }
  return canvas.toDataURL('image/jpeg');
};

/** The page asks who signs in; the address is the account's token. */
export const facebookSignIn: FacebookSignIn = {
  logIn: async () => {
    try {
      account = await askForAccount({
        title: 'Log in with Facebook',
        canceled: CANCELED,
        refusals: {'Let it fail': 'FacebookOperationException'},
      });
      return true;
    } catch (error) {
      if ((error as {code?: string}).code === CANCELED) {
        return false;
      }
      throw error;
    }
  },
  logOut: () => {
    account = {email: '', name: ''};
  },
  getAccessToken: async () => {
    if (isIOS && !(await pageTracking.isOn())) {
      throw new Error('An iPhone that allows no tracking gets no token');
    }
    return account.email;
  },
  getProfile: async () => ({
    first_name: account.name,
    gender: 'female',
    birthday: '07/04/1994',
    picture: account.name ? {data: {url: drawPicture(account.name)}} : undefined,
  }),
  downloadPicture: async address => address,
};
