import {useState} from 'react';
import {preferredUnit} from '@/core/utilities/heights';
import {useOnFocus} from './useOnFocus';

/** The unit of heights, read again at each focus: an editor may have stored another. */
export const usePreferredUnit = () => {
  const [unit, setUnit] = useState(preferredUnit);
  useOnFocus(() => setUnit(preferredUnit()));
  return unit;
};
