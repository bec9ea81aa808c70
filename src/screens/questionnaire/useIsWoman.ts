import {initialPersistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {UserGender} from '@/hooks/member';
import {useSelector} from '@/hooks/useSelector';
import {context} from '@/stores/context';

/** Whether to show the texts for women; until the profile knows it, the answer just given counts. */
export const useIsWoman = () => {
  const gender =
    useSelector(context.user.profile.selectors, 'gender') ??
    initialPersistence.read<string>(PersistenceScopes.RegistrationQuiz, PersistenceKeys.UserGender);
  return gender === UserGender.Female;
};
