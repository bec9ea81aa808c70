const DURATION = 300;

/** A change that has not come by then is not the one that was announced. */
const LONGEST_WAIT = 100;

type Places = Map<Element, DOMRect>;
type Way = {x: number; y: number};

const AT_REST = {x: 0, y: 0};

/** Lets what moved start from its old place; `carried` is how far its container takes it along. */
const glide = (container: Element, before: Places, carried: Way): boolean => {
  let hasMoved = false;
  for (const element of Array.from(container.children)) {
    const old = before.get(element);
    if (!old) {
      element.animate([{opacity: 0, offset: 0}], {duration: DURATION});
      continue;
    }
    const now = element.getBoundingClientRect();
    const x = old.left - now.left - carried.x;
    const y = old.top - now.top - carried.y;
    const isMoved = Math.abs(x) + Math.abs(y) > 1;
    const way = isMoved ? {x: carried.x + x, y: carried.y + y} : carried;
    // Places below are read before this one starts to move.
    hasMoved = glide(element, before, way) || isMoved || hasMoved;
    if (isMoved) {
      element.animate([{translate: `${x}px ${y}px`}, {translate: '0px 0px'}], {
        duration: DURATION,
        easing: 'ease-in-out',
      });
    }
  }
  return hasMoved;
};

/** A browser draws a new layout at once. Here everything goes from its old place to the new one. */
export const animateNextLayout = () => {
  const root = document.getElementById('root');
  if (!root) {
    return;
  }
  const before: Places = new Map();
  for (const element of Array.from(root.querySelectorAll('*'))) {
    before.set(element, element.getBoundingClientRect());
  }
  // Told after the change and before it is drawn.
  const observer = new MutationObserver(() => {
    if (glide(root, before, AT_REST)) {
      observer.disconnect();
    }
  });
  observer.observe(root, {childList: true, subtree: true, attributeFilter: ['class', 'style']});
  setTimeout(() => observer.disconnect(), LONGEST_WAIT);
};
