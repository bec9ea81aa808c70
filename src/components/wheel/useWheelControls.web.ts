import {useEffect} from 'react';
import {useEffectEvent} from '@/hooks/useEffectEvent';
import type {SnappingRow, UseWheelControls} from './useWheelControls.types';

export const snappingRow = {scrollSnapAlign: 'center'} as SnappingRow;

const STEPS = new Map([
  ['ArrowUp', -1],
  ['ArrowDown', 1],
  ['PageUp', -10],
  ['PageDown', 10],
  ['Home', -Infinity],
  ['End', Infinity],
]);

/** A hand that shakes by less than this has pressed a row, not pulled the wheel. */
const SMALLEST_PULL = 4;

/** Longer than the wheel needs to turn to the next row. */
const TURN = 500;

/** A mouse pulls the wheel as a finger does. */
const followMouse = (list: HTMLElement, rowHeight: number) => {
  let turning: ReturnType<typeof setTimeout>;
  const snap = () => {
    list.style.scrollSnapType = 'y mandatory';
  };
  const press = (pressed: PointerEvent) => {
    if (pressed.pointerType !== 'mouse' || pressed.button !== 0) {
      return;
    }
    const start = list.scrollTop;
    let isPulled = false;
    const pull = ({clientY}: PointerEvent) => {
      if (!isPulled && Math.abs(clientY - pressed.clientY) >= SMALLEST_PULL) {
        isPulled = true;
        clearTimeout(turning);
        list.setPointerCapture(pressed.pointerId);
        // The list would hold on to the row where it snapped last.
        list.style.scrollSnapType = 'none';
      }
      if (isPulled) {
        list.scrollTop = start + pressed.clientY - clientY;
      }
    };
    const release = () => {
      window.removeEventListener('pointermove', pull);
      if (isPulled) {
        const rest = Math.round(list.scrollTop / rowHeight) * rowHeight;
        // Not `scrollTo`, which is the list component's own here.
        list.scroll({top: rest, behavior: 'smooth'});
        turning = setTimeout(snap, TURN);
      }
    };
    window.addEventListener('pointermove', pull);
    window.addEventListener('pointerup', release, {once: true});
  };
  snap();
  list.addEventListener('pointerdown', press);
};

export const useWheelControls: UseWheelControls = ({scroll, rowHeight, grab, step}) => {
  const noteGrab = useEffectEvent(grab);
  useEffect(() => {
    const list: HTMLElement | undefined = scroll.current?.getScrollableNode();
    if (list) {
      // The frame around it takes the keys.
      list.tabIndex = -1;
      for (const type of ['pointerdown', 'wheel']) {
        list.addEventListener(type, () => noteGrab(), {passive: true});
      }
      followMouse(list, rowHeight);
    }
  }, [scroll, rowHeight]);

  const onKeyDown = (event: KeyboardEvent) => {
    const rows = STEPS.get(event.key);
    if (rows) {
      event.preventDefault();
      step(rows);
    }
  };
  return {tabIndex: 0, onKeyDown} as object;
};
