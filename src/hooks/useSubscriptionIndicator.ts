import {useCallback, useState} from 'react';
import {defer, finalize, type Observable} from 'rxjs';

/** Whether any of the streams that went through the second element is running. */
export const useSubscriptionIndicator = () => {
  const [running, setRunning] = useState(0);
  const indicate = useCallback(
    <T>(stream: Observable<T>) =>
      defer(() => {
        setRunning(count => count + 1);
        return stream.pipe(finalize(() => setRunning(count => count - 1)));
      }),
    [],
  );
  return [running > 0, indicate] as const;
};
