/*
 * Builds a consent form as plain page elements and turns the button that submits it into a
 * decision. Styles and form live in one element, so removing that takes away everything. Its id
 * also serves as the sign that a sheet is open.
 */
import type {GoogleConsentType} from './types';

type Decision = Record<GoogleConsentType, 'granted' | 'denied'> & {
  button: 'save' | 'acceptAll' | 'rejectAll';
};

const ID = 'consent-sheet';

const styles = `
#${ID} {
  position: fixed; inset: 0; z-index: 2147483646; display: flex; align-items: flex-end;
  background: rgba(16, 16, 20, 0.5); font-family: poppins, system-ui, sans-serif; color: #101014;
}
#${ID} form {
  position: relative; box-sizing: border-box; width: 100%; max-height: 100%; overflow: auto;
  padding: 24px 20px; border-radius: 24px 24px 0 0; background: #fff;
}
#${ID} h2 { margin: 0 40px 8px 0; font-size: 20px; line-height: 28px; font-weight: 600; }
#${ID} p { margin: 0 0 12px; font-size: 14px; line-height: 20px; color: #76767a; }
#${ID} label { display: flex; align-items: center; min-height: 44px; font-size: 16px; }
#${ID} input { width: 22px; height: 22px; margin: 0 12px 0 0; accent-color: #db2870; }
#${ID} button {
  display: block; width: 100%; min-height: 48px; margin-top: 8px; border: 0; border-radius: 24px;
  background: #f2f2f2; color: inherit; font: 600 16px poppins, system-ui, sans-serif;
}
#${ID} button[value="acceptAll"] { background: #101014; color: #fff; }
#${ID} button[value="close"] {
  position: absolute; top: 8px; right: 8px; width: 48px; margin: 0; background: none; font-size: 24px;
}
`;

/**
 * None of the buttons has a type, so each submits the form, and its value tells which it was. A
 * submission by the keyboard alone goes through the first button, Close, and so decides nothing.
 */
const markup = `
<form role="dialog" aria-modal="true" aria-labelledby="${ID}-title">
  <button value="close" aria-label="Close">×</button>
  <h2 id="${ID}-title"></h2>
  <p>We and our partners would like to measure how the application is used and where its members come from. You choose what we may do.</p>
  <label><input type="checkbox" name="analytics" />Measure how I use it</label>
  <label><input type="checkbox" name="advertising" />Show me fitting advertising</label>
  <button value="acceptAll">Accept all</button>
  <button value="rejectAll">Reject all</button>
  <button value="save">Save my choice</button>
</form>`;

const status = (isGranted: boolean) => (isGranted ? 'granted' : 'denied');

/**
 * Opens the sheet unless it is open already, which the result tells. Closing it without a decision
 * gives none.
 */
export const showConsentSheet = (appName: string, onEnd: (decision?: Decision) => void) => {
  // The sheet that is open keeps its own `onEnd`; the one given here is never called.
  if (document.getElementById(ID)) {
    return false;
  }
  const sheet = document.body.appendChild(document.createElement('div'));
  sheet.id = ID;
  sheet.innerHTML = `<style>${styles}</style>${markup}`;
  const form = sheet.querySelector('form') as HTMLFormElement;
  // Set as text, so that a character such as `<` in the name is shown and not read as markup.
  (sheet.querySelector('h2') as HTMLElement).textContent = `${appName} asks for your consent`;
  form.onsubmit = event => {
    // Otherwise the browser would send the form and load the page anew.
    event.preventDefault();
    const button = (event.submitter as HTMLButtonElement).value;
    const chosen = new FormData(form);
    // The boxes count only for "save". With just the first one ticked, `analytics_storage` is
    // granted and the three advertising types are denied; "acceptAll" grants all four and
    // "rejectAll" none, whatever is ticked.
    const isGranted = (purpose: string) =>
      status(button === 'acceptAll' || (button === 'save' && chosen.has(purpose)));
    const advertising = isGranted('advertising');
    // Removed before `onEnd` runs, so that a new sheet can be opened from there.
    sheet.remove();
    onEnd(
      button === 'close'
        ? undefined
        : {
            button: button as Decision['button'],
            analytics_storage: isGranted('analytics'),
            ad_storage: advertising,
            ad_user_data: advertising,
            ad_personalization: advertising,
          },
    );
  };
  // Brings the keyboard into the sheet, away from the page behind it.
  form.querySelector<HTMLButtonElement>('[value="acceptAll"]')?.focus();
  return true;
};
