import {operatingSystem} from '../device';
import styles from './pageDialogStyles.web';
import type {AlertButton} from './types';

type Choice = Pick<AlertButton, 'text' | 'style'> & {icon?: string; choose?: () => void};

type PageDialog = {
  kind: 'alert' | 'sheet' | 'menu';
  /** What a menu stands beside. */
  anchor?: DOMRect;
  title?: string;
  message?: string;
  choices: Choice[];
  /** What Escape and a tap outside do; without it they do nothing. */
  dismiss?: () => void;
};

const ROLES = {alert: 'alertdialog', sheet: 'menu', menu: 'menu'};

const make = <Tag extends keyof HTMLElementTagNameMap>(tag: Tag, className: string, text = '') => {
  const element = document.createElement(tag);
  element.className = className;
  element.textContent = text;
  return element;
};

const addStylesOnce = () => {
  if (!document.getElementById('page-dialogs')) {
    const sheet = make('style', '', styles);
    sheet.id = 'page-dialogs';
    document.head.append(sheet);
  }
};

const GAP = 8;

/** Below its anchor where there is room, else above it, at the side that the anchor is nearer to. */
const placeBeside = (panel: HTMLElement, {left, right, top, bottom}: DOMRect) => {
  const {offsetWidth: width, offsetHeight: height} = panel;
  const x = left < innerWidth - right ? left : right - width;
  const y = bottom + GAP + height <= innerHeight ? bottom + GAP : top - GAP - height;
  panel.style.left = `${Math.max(0, Math.min(x, innerWidth - width))}px`;
  panel.style.top = `${Math.max(0, y)}px`;
};

/** The finger that has opened a menu is still down, and its lifting must choose nothing. */
const ignoreHeldFinger = (dialog: HTMLElement) => {
  let isPressed = false;
  dialog.addEventListener('pointerdown', () => {
    isPressed = true;
  });
  // The click of a key has no count.
  dialog.addEventListener('click', e => e.detail > 0 && !isPressed && e.stopPropagation(), true);
  dialog.addEventListener('contextmenu', event => event.preventDefault());
};

/** The browser keeps a modal dialog above the whole page and the focus inside it. */
export const openPageDialog = ({kind, anchor, title, message, choices, dismiss}: PageDialog) => {
  addStylesOnce();
  const dialog = make('dialog', `page-dialog ${kind} ${operatingSystem()}`);
  dialog.setAttribute('role', ROLES[kind]);
  dialog.setAttribute('aria-label', title || message || '');

  const close = (then?: () => void) => {
    dialog.close();
    dialog.remove();
    then?.();
  };
  const words = make('div', 'words');
  if (title) {
    words.append(make('h2', 'title', title));
  }
  if (message) {
    words.append(make('p', 'message', message));
  }
  const buttons = make('div', choices.length === 2 ? 'buttons pair' : 'buttons');
  for (const {text, style = 'default', icon, choose} of choices) {
    const button = make('button', style, text);
    button.type = 'button';
    if (icon) {
      button.append(Object.assign(make('img', 'icon'), {src: icon, alt: ''}));
    }
    button.addEventListener('click', () => close(choose));
    buttons.append(button);
  }
  const panel = make('div', 'panel');
  panel.append(words, buttons);
  dialog.append(panel);

  dialog.addEventListener('cancel', event => {
    event.preventDefault();
    if (dismiss) {
      close(dismiss);
    }
  });
  dialog.addEventListener('click', event => {
    if (dismiss && event.target === dialog) {
      close(dismiss);
    }
  });
  document.body.append(dialog);
  dialog.showModal();
  if (anchor) {
    placeBeside(panel, anchor);
    ignoreHeldFinger(dialog);
  }
};
