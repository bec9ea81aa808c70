import {canScrollInside} from './canScrollInside';

/** After this silence the wheel is turned anew. */
const PAUSE = 100;
/** A wheel that is kept turning passes one page in this time. */
const PAGE_TIME = 400;
/** A touchpad rolls out with ever smaller steps, which end far below this. */
const FIRM_STEP = 40;

/**
 * One page for each turn of the wheel. Left to itself the browser takes a notch for a small pull,
 * and snaps back.
 */
export const turnByWheel = (list: HTMLElement) => {
  let last = {at: -Infinity, step: 0};
  let turned = {at: -Infinity, page: 0};

  return (event: WheelEvent) => {
    const {deltaX, deltaY, timeStamp: at} = event;
    const step = Math.abs(deltaY);
    if (event.ctrlKey || step <= Math.abs(deltaX)) {
      return;
    }
    const isTurning = at - turned.at < PAGE_TIME;
    const isNew = at - last.at > PAUSE || (!isTurning && step >= Math.max(last.step, FIRM_STEP));
    last = {at, step};
    if (canScrollInside(list, event.target, deltaY)) {
      return;
    }
    event.preventDefault();
    if (isNew) {
      const height = list.clientHeight;
      const from = isTurning ? turned.page : Math.round(list.scrollTop / height);
      const lastPage = Math.ceil((list.scrollHeight - 1) / height) - 1;
      turned = {at, page: Math.min(Math.max(from + Math.sign(deltaY), 0), lastPage)};
      list.scroll({top: turned.page * height, behavior: 'smooth'});
    }
  };
};
