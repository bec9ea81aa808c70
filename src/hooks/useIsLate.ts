import {useEffect, useState} from 'react';

/** True once its component has been there for so many milliseconds: whatever it waits for is late. */
export const useIsLate = (milliseconds: number) => {
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), milliseconds);
    return () => clearTimeout(timer);
  }, [milliseconds]);
  return isLate;
};
