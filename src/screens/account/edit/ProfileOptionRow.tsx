import type {ReactElement} from 'react';
import {useCurrentUser, useIsWhiteListing} from '@/hooks/member';
import {useStore} from '@/hooks/useStore';
import {NavigationService} from '@/navigation/NavigationService';
import {AppRoutes} from '@/navigation/routes';
import {context} from '@/stores/context';
import {
  type ChoiceOption,
  dictionaryForOptions,
  dictionaryForOptionsWhiteListing,
  fieldOf,
  type ProfileOption,
} from '../profileOptions';
import {EditAccountListHeightItem} from './EditAccountListHeightItem';
import {EditAccountListItem} from './EditAccountListItem';
import {EditAccountListTextItem} from './EditAccountListTextItem';
import {openTextEditor} from './openTextEditor';
import {appliedTexts, birthdayValue} from './rowValues';

type ProfileOptionRowProps = {
  option: ProfileOption;
  /** Whether the store that keeps the field has been loaded. */
  isLoaded: boolean;
};

/** Shows what is stored for one field, and opens its editor. */
export const ProfileOptionRow = ({option, isLoaded}: ProfileOptionRowProps): ReactElement => {
  const {profile, preferences} = useCurrentUser();
  const field = fieldOf(option);
  const {title} = field;

  switch (field.editor) {
    case 'text':
      return (
        <EditAccountListTextItem
          title={title}
          value={field.read({profile, preferences})}
          valueOnNewRow={!field.isName}
          onPress={isLoaded ? () => openTextEditor(option) : undefined}
        />
      );
    case 'birthday':
      return (
        <EditAccountListTextItem
          title={title}
          value={birthdayValue(profile.birthday)}
          onPress={() => NavigationService.navigate(AppRoutes.EditAccountBirthday)}
        />
      );
    case 'height':
      return (
        <EditAccountListHeightItem
          title={title}
          value={profile.height}
          onPress={() => NavigationService.navigate(AppRoutes.EditAccountHeight)}
        />
      );
    case 'choices':
    case 'none':
      return (
        <ChoiceRow
          title={title}
          option={option as ChoiceOption}
          isLoaded={isLoaded}
          onPress={
            field.editor === 'none'
              ? undefined
              : () => NavigationService.navigate(AppRoutes.EditAccountSelect, {type: option})
          }
        />
      );
  }
};

type ChoiceRowProps = {
  title: string;
  option: ChoiceOption;
  isLoaded: boolean;
  onPress?: () => void;
};

const ChoiceRow = ({title, option, isLoaded, onPress}: ChoiceRowProps) => {
  const {preferences, interests} = useCurrentUser();
  const dictionaries = useIsWhiteListing()
    ? dictionaryForOptionsWhiteListing
    : dictionaryForOptions;
  // That of the interests may arrive late.
  const dictionary = useStore(context.constants.store, () => dictionaries[option]);
  const applied = option === 'interests' ? interests : preferences[option];
  return isLoaded ? (
    <EditAccountListItem
      title={title}
      chosen={appliedTexts(dictionary, applied)}
      onPress={onPress}
    />
  ) : (
    <EditAccountListTextItem title={title} onPress={onPress} />
  );
};
