import {UserPreferences} from '@/api/enumerations';
import {NavigationService} from '@/navigation/NavigationService';
import {AppRoutes} from '@/navigation/routes';
import {strings} from '@/resources/strings';
import {context} from '@/stores/context';
import {savePreferences, saveWithCompanion} from './saveProfile';

const openTextEditor = (
  params: {text: string; placeholder: string; isName: boolean},
  save: (edited: string) => void,
) =>
  NavigationService.navigate(AppRoutes.EditAccountText, {
    ...params,
    onClose: edited => {
      if (edited !== params.text) {
        save(edited);
      }
    },
  });

export const openNameEditor = () =>
  openTextEditor(
    {text: context.user.profile.selectors.name ?? '', placeholder: strings.name, isName: true},
    name => saveWithCompanion({name}),
  );

/** For the answer to "What Are You Looking For?". */
export const openRelationshipEditor = () =>
  openTextEditor(
    {
      text: context.user.preferences.selectors.preferences[UserPreferences.Relationship] ?? '',
      placeholder: strings['registration-quiz-relationship-input-placeholder'],
      isName: false,
    },
    text => savePreferences({[UserPreferences.Relationship]: text}),
  );
