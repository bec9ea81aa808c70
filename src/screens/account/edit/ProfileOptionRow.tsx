import {UserPreferences} from '@/api/enumerations';
import {useCurrentUser, useIsWhiteListing} from '@/hooks/member';
import {useStore} from '@/hooks/useStore';
import {NavigationService} from '@/navigation/NavigationService';
import {AppRoutes} from '@/navigation/routes';
import {context} from '@/stores/context';
import {
  dictionaryForOptions,
  dictionaryForOptionsWhiteListing,
  type ProfileOption,
  titleForOptions,
  UserProfileOptions,
} from '../profileOptions';
import {EditAccountListHeightItem} from './EditAccountListHeightItem';
import {EditAccountListItem} from './EditAccountListItem';
import {EditAccountListTextItem} from './EditAccountListTextItem';
import {openNameEditor, openRelationshipEditor} from './openTextEditor';
import {appliedTexts, birthdayValue} from './rowValues';

type ProfileOptionRowProps = {
  option: ProfileOption;
  /** Whether the member's answers have come; name, birthday and height are none of them. */
  isLoaded: boolean;
};

/** Shows what is stored for one field, and opens its editor. */
export const ProfileOptionRow = ({option, isLoaded}: ProfileOptionRowProps) => {
  const {profile, preferences, interests} = useCurrentUser();
  const dictionaries = useIsWhiteListing()
    ? dictionaryForOptionsWhiteListing
    : dictionaryForOptions;
  // That of the interests may arrive late.
  const dictionary = useStore(context.constants.store, () => dictionaries[option]);
  const title = titleForOptions[option];

  switch (option) {
    case UserProfileOptions.Name:
      return (
        <EditAccountListTextItem title={title} value={profile.name} onPress={openNameEditor} />
      );
    case UserProfileOptions.Birthday:
      return (
        <EditAccountListTextItem
          title={title}
          value={birthdayValue(profile.birthday)}
          onPress={() => NavigationService.navigate(AppRoutes.EditAccountBirthday)}
        />
      );
    case UserPreferences.Relationship:
      return (
        <EditAccountListTextItem
          title={title}
          value={preferences[option] ?? ''}
          valueOnNewRow
          onPress={isLoaded ? openRelationshipEditor : undefined}
        />
      );
    case UserProfileOptions.Height:
      return (
        <EditAccountListHeightItem
          title={title}
          value={profile.height}
          onPress={() => NavigationService.navigate(AppRoutes.EditAccountHeight)}
        />
      );
    default: {
      const applied = option === UserProfileOptions.Interests ? interests : preferences[option];
      const edit = () => NavigationService.navigate(AppRoutes.EditAccountSelect, {type: option});
      const onPress = option === UserPreferences.GenderIdentity ? undefined : edit;
      return isLoaded ? (
        <EditAccountListItem
          title={title}
          chosen={appliedTexts(dictionary, applied)}
          onPress={onPress}
        />
      ) : (
        <EditAccountListTextItem title={title} onPress={onPress} />
      );
    }
  }
};
