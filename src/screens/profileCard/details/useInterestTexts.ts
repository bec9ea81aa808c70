import {useSelector} from '@/hooks/useSelector';
import {context} from '@/stores/context';
import {getDictionaryValues} from '@/stores/profile/dictionaries';

/** The texts of the interests that are known, in the member's order. */
export const useInterestTexts = (ids: readonly string[] | undefined) =>
  getDictionaryValues(ids, useSelector(context.constants.selectors, 'interestsDict'));
