import {NavigationService} from '@/navigation/NavigationService';
import {AppRoutes} from '@/navigation/routes';
import {context} from '@/stores/context';
import {fieldOf, type ProfileField, type ProfileOption} from '../profileOptions';
import {preferencesOnTheWay, profileOnTheWay} from './saveProfile';

/** Does nothing for an option that is not edited as text. */
export const openTextEditor = (option: string) => {
  const field: ProfileField | undefined = fieldOf(option as ProfileOption);
  if (field?.editor !== 'text') {
    return;
  }
  const {isName, placeholder, read, save} = field;
  const {profile, preferences} = context.user;
  const own = {
    profile: profileOnTheWay.over(profile.store.getState()),
    preferences: preferencesOnTheWay.over(preferences.store.getState()),
  };
  const text = read(own) ?? '';
  NavigationService.navigate(AppRoutes.EditAccountText, {
    option,
    text,
    placeholder,
    isName,
    onClose: edited => {
      if (edited !== text) {
        save(edited);
      }
    },
  });
};
