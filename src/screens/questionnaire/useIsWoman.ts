import {UserGender} from '@/api/enumerations';
import {useSelector} from '@/hooks/useSelector';
import {context} from '@/stores/context';
import {knownGender} from '@/stores/quiz/knownGender';

/** Whether to show the texts for women. */
export const useIsWoman = () =>
  knownGender(useSelector(context.user.profile.selectors, 'gender')) === UserGender.Female;
