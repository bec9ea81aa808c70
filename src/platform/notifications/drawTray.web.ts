/**
 * Draws notifications as an overlay of buttons over the whole page. `drawTray` takes the old
 * overlay out and builds a new one from the rows it is given, so nothing is updated in place.
 */
type Row = {title?: string; text?: string; largeIconUrl?: string; onTap: () => void};

const TRAY =
  'position:fixed;inset:0;z-index:2147483647;display:flex;flex-direction:column;gap:8px;padding:56px 10px;overflow:auto;background:#26232E';
const ROW =
  'display:flex;align-items:center;gap:12px;padding:14px 16px;border:0;border-radius:20px;background:#F4F2F7;color:#1B1A1F;font:15px/20px system-ui,sans-serif;text-align:left';

const element = <Tag extends keyof HTMLElementTagNameMap>(tag: Tag, style: string, text = '') => {
  const made = document.createElement(tag);
  made.style.cssText = style;
  made.textContent = text;
  return made;
};

const drawRow = ({title, text, largeIconUrl, onTap}: Row) => {
  const row = element('button', ROW);
  const words = element('span', 'flex:1;min-width:0;overflow-wrap:anywhere');
  // Both go in as text, so markup in a message is shown and not parsed.
  words.append(element('b', 'display:block', title), text ?? '');
  row.append(words);
  if (largeIconUrl) {
    const picture = element('img', 'width:44px;height:44px;border-radius:8px;object-fit:cover');
    // Listens before `src` is set, and spares the row a broken picture.
    picture.addEventListener('error', () => picture.remove());
    row.append(Object.assign(picture, {src: largeIconUrl, alt: ''}));
  }
  row.addEventListener('click', onTap);
  return row;
};

let tray: HTMLElement | undefined;

/** Without rows there is no tray. */
export const drawTray = (rows: Row[]) => {
  // After a call without rows this is an element already taken out, and removing it again does
  // nothing.
  tray?.remove();
  if (rows.length > 0) {
    tray = element('section', TRAY);
    tray.ariaLabel = 'Notifications of the phone';
    tray.append(...rows.map(drawRow));
    document.body.append(tray);
  }
};
