/*
 * Draws an alert with plain page elements over everything else. One backdrop holds the styles and
 * the card, so removing it clears away the whole alert. A button closes the alert before it runs
 * its handler, and a press on the backdrop counts only for cancelable alerts.
 */
import type {AlertButton, ShowAlert} from './types';

const COLORS = {default: '#007aff', cancel: '#007aff', destructive: '#ff3b30'};

const styles = `
.system-alert {
  position: fixed; inset: 0; z-index: 2147483647; display: flex; align-items: center;
  justify-content: center; background: rgba(0, 0, 0, 0.4); font-family: system-ui, sans-serif;
}
.system-alert > div {
  width: 270px; border-radius: 14px; background: #fff; overflow: hidden; text-align: center;
}
.system-alert h2 { margin: 20px 16px 4px; font-size: 17px; font-weight: 600; }
.system-alert p { margin: 0 16px 20px; font-size: 13px; line-height: 18px; white-space: pre-wrap; }
.system-alert button {
  display: block; width: 100%; min-height: 44px; border: 0; border-top: 1px solid #dcdcde;
  background: none; font-size: 17px;
}
`;

/**
 * The text goes in as textContent, so markup in a title or message is shown literally.
 */
const add = (parent: Element, tag: string, text = '') => {
  const element = parent.appendChild(document.createElement(tag));
  element.textContent = text;
  return element;
};

/** Drawn without React, because an alert must also show when that has failed. */
export const showAlert: ShowAlert = ({title, message, buttons, cancelable, onDismiss}) => {
  const backdrop = document.body.appendChild(document.createElement('div'));
  backdrop.className = 'system-alert';
  add(backdrop, 'style', styles);
  const card = add(backdrop, 'div');
  card.setAttribute('role', 'alertdialog');
  card.setAttribute('aria-modal', 'true');
  card.setAttribute('aria-label', title);
  add(card, 'h2', title);
  if (message) {
    add(card, 'p', message);
  }
  const addButton = ({text, style = 'default', onPress}: AlertButton) => {
    const button = add(card, 'button', text);
    button.style.color = COLORS[style];
    button.style.fontWeight = style === 'cancel' ? '600' : '400';
    button.onclick = () => {
      // Closing comes first: a handler that throws leaves no alert behind, and one that shows
      // another alert does not stack it on this one.
      backdrop.remove();
      onPress?.();
    };
    return button;
  };
  // With an empty list there is no first button, and nothing takes the focus.
  const [first] = buttons.map(addButton);
  first?.focus();
  if (cancelable) {
    backdrop.onclick = ({target}) => {
      // Clicks inside the card bubble up to the backdrop as well. Their target is the card or
      // something in it, so pressing a button does not also run onDismiss.
      if (target === backdrop) {
        backdrop.remove();
        onDismiss?.();
      }
    };
  }
};
