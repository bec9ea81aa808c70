/*
 * Gives a component the daily drop's configuration from the benefits store, and has it fetched on
 * mounting if it is still empty.
 */
import {useEffect} from 'react';
import {context} from '@/stores/context';
import {useSelector} from './useSelector';

/** The rules and times of the prize draw. */
export const useDailyDropConfig = () => {
  const config = useSelector(context.benefits.selectors, 'dailyDropConfig');
  useEffect(() => {
    if (Object.keys(context.benefits.selectors.dailyDropConfig).length === 0) {
      context.benefits.actions.fetchDailyDropConfig();
    }
  }, []);
  return config;
};
