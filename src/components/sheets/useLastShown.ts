import {useState} from 'react';

/** The last value that was set: a sheet keeps its texts while it closes. Null before the first. */
export const useLastShown = <T>(value: T | null) => {
  const [shown, setShown] = useState(value);
  if (value && value !== shown) {
    setShown(value);
  }
  return value ?? shown;
};
