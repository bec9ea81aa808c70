import {operatingSystem} from '../device';
import styles from './pageDialogStyles.web';
import type {AlertButton} from './types';

type Choice = Pick<AlertButton, 'text' | 'style'> & {choose?: () => void};

type PageDialog = {
  kind: 'alert' | 'sheet';
  title?: string;
  message?: string;
  choices: Choice[];
  /** What Escape and a tap outside do; without it they do nothing. */
  dismiss?: () => void;
};

const ROLES = {alert: 'alertdialog', sheet: 'menu'};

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

/** The browser keeps a modal dialog above the whole page and the focus inside it. */
export const openPageDialog = ({kind, title, message, choices, dismiss}: PageDialog) => {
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
  for (const {text, style = 'default', choose} of choices) {
    const button = make('button', style, text);
    button.type = 'button';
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
};
