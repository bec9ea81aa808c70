import {useState} from 'react';
import {Redevu, RedevuEvents} from '@/analytics';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {isDropped} from '@/core/dropped';
import {useNavigation} from '@/hooks/navigation';
import {useIsAccountHidden} from '@/hooks/tags';
import {useLatest} from '@/hooks/useLatest';
import {hideAccount, unhideAccount} from './accountHiding';

/** The switch follows the finger at once, and returns to the truth when the server refuses. */
export const useHideSwitch = () => {
  const navigation = useNavigation();
  const isHidden = useIsAccountHidden();
  const truth = useLatest(isHidden);
  const [isOn, setOn] = useState(isHidden);

  const hide = async () => {
    await hideAccount();
    if (navigation.isFocused()) {
      navigation.navigate('AccountHiddenModal');
    }
  };

  const toggle = (hides: boolean) => {
    setOn(hides);
    (hides ? hide() : unhideAccount()).catch(error => {
      if (!isDropped(error)) {
        setOn(truth.current);
        showSomethingWentWrongAlert();
      }
    });
    Redevu.trackEvent(RedevuEvents.AccountClickHide, {value: hides ? 'hide' : 'unhide'});
  };
  return {isOn, toggle};
};
