import {useState} from 'react';
import {useShouldShowPremiumDescription} from '@/hooks/access';
import {useOnChange} from '@/hooks/useOnChange';

/** A new subscriber is shown the read status, until the chat goes on. */
export const useHasPremiumBanner = (messageCount: number, isAIUser?: boolean) => {
  const isNewSubscriber = useShouldShowPremiumDescription();
  const [hasGoneOn, setGoneOn] = useState(false);
  useOnChange(messageCount, before => before > 0 && setGoneOn(true));
  return isNewSubscriber && !hasGoneOn && !isAIUser;
};
