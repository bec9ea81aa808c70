import {lazy, memo, Suspense} from 'react';
import {bottomActionSheetHandler} from '@/core/state';
import {useObservable} from '@/hooks/useObservable';
import {useLastShown} from './useLastShown';

const Sheet = lazy(async () => ({default: (await import('./ExplanationSheet')).ExplanationSheet}));

/** Explains an option, over any screen. It is loaded when it first opens. */
export const BottomActionSheet = memo(() => {
  const {handlerState$, handlerState, setHandlerState} = bottomActionSheetHandler;
  const value = useObservable(() => handlerState$, [handlerState$], handlerState);
  const shown = useLastShown(value);
  const close = () => {
    value?.onDismiss?.();
    setHandlerState(null);
  };
  return (
    shown && (
      <Suspense>
        <Sheet
          isOpen={value !== null}
          title={shown.title}
          description={shown.description}
          close={close}
        />
      </Suspense>
    )
  );
});
