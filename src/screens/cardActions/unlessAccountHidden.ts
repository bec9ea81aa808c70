import {UserTagType} from '@/api/enumerations';
import {NavigationService} from '@/navigation/NavigationService';
import {context} from '@/stores/context';

/** A press that a member whose account is hidden may not make: it offers to unhide the account. */
export const unlessAccountHidden =
  (press: () => void, isExempt = false) =>
  () => {
    if (!isExempt && context.user.tags.selectors.tags.includes(UserTagType.Hidden)) {
      NavigationService.navigate('UnhideAccountModal');
    } else {
      press();
    }
  };
