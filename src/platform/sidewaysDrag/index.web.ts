import {useEffect} from 'react';
import {useEffectEvent} from '@/hooks/useEffectEvent';
import type {UseSidewaysDrag} from './types';

// Every scrolling element hands both directions back to the browser, so each is told again.
// Hidden content could still be scrolled into view by a focus; clipped content cannot.
document.head.appendChild(document.createElement('style')).textContent = `
  [data-sideways-drag] * {touch-action: pan-y}
  div[data-sideways-drag] {overflow: clip; min-height: 0}
`;

export const useSidewaysDrag: UseSidewaysDrag = (view, wasDragged) => {
  const onClick = useEffectEvent((event: MouseEvent) => {
    // A mouse clicks wherever it is let go. A key's click has no count.
    if (event.detail > 0 && wasDragged()) {
      event.stopPropagation();
    }
  });
  useEffect(() => {
    const node = view.current as unknown as HTMLElement;
    const listening = new AbortController();
    const options = {capture: true, signal: listening.signal};
    node.setAttribute('data-sideways-drag', '');
    node.addEventListener('click', event => onClick(event), options);
    node.addEventListener('dragstart', event => event.preventDefault(), options);
    return () => listening.abort();
  }, [view]);
};
