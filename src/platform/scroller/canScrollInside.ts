/** Whether something inside the list, under the hand, can itself scroll up (-1) or down (1). */
export const canScrollInside = (list: HTMLElement, target: EventTarget | null, way: number) => {
  for (let inner = target as Element | null; inner && inner !== list; inner = inner.parentElement) {
    const room =
      way < 0 ? inner.scrollTop : inner.scrollHeight - inner.clientHeight - inner.scrollTop;
    if (room >= 1 && /auto|scroll/.test(getComputedStyle(inner).overflowY)) {
      return true;
    }
  }
  return false;
};
