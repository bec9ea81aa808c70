import {memo} from 'react';
import {bottomActionSheetHandler} from '@/core/state';
import {useObservable} from '@/hooks/useObservable';
import {lazySheet} from './lazySheet';
import {useLastShown} from './useLastShown';

const Sheet = lazySheet(
  () => import('./ExplanationSheet').then(module => module.ExplanationSheet),
  () => bottomActionSheetHandler.setHandlerState(null),
);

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
      <Sheet
        isOpen={value !== null}
        title={shown.title}
        description={shown.description}
        close={close}
      />
    )
  );
});
