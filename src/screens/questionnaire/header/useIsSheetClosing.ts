import {useEffect, useState} from 'react';

/** Longer than a sheet takes to leave, and than a double tap. */
const CLOSING_TIME = 500;

/**
 * A sheet leaves the stack at the first tap on its X, while it is still seen. The header's Skip lies
 * at the same place and would get the second tap.
 */
export const useIsSheetClosing = ([question, sheet]: readonly {key: string}[]) => {
  const [coveredKey, setCoveredKey] = useState<string>();
  if (sheet && coveredKey !== question?.key) {
    setCoveredKey(question?.key);
  }
  const isClosing = !sheet && coveredKey === question?.key;
  useEffect(() => {
    if (!isClosing) {
      return;
    }
    const timer = setTimeout(() => setCoveredKey(undefined), CLOSING_TIME);
    return () => clearTimeout(timer);
  }, [isClosing]);
  return isClosing;
};
