/**
 * Shows a modal sheet that asks for an e-mail address and a name, and settles a promise when it
 * closes. The buttons submit a dialog form, so the browser closes the sheet and leaves the pressed
 * button's value as its return value. That value alone decides the outcome: "continue" resolves
 * with the fields, and the others reject with a code. Each call builds its own sheet and removes
 * it on closing.
 */
type Account = {email: string; name: string};

type Question = {
  title: string;
  /** The code of the failure when the sheet is closed. */
  canceled: string;
  /** Buttons that fail, with the code of each. */
  refusals: Record<string, string>;
};

/**
 * Names the element, its style rules, the slide animation and, with "-title" added, the heading
 * that labels the sheet.
 */
const ID = 'account-sheet';

const styles = `
#${ID} {
  position: fixed; inset: 0; width: 100%; height: 100%; max-width: none; max-height: none;
  box-sizing: border-box; margin: 0; border: 0; padding: 0; background: transparent;
  font-family: system-ui, -apple-system, Roboto, sans-serif; color: #101014; outline: none;
}
#${ID}[open] { display: flex; align-items: flex-end; }
#${ID}::backdrop { background: rgba(16, 16, 20, 0.5); }
#${ID} form {
  position: relative; box-sizing: border-box; width: 100%; max-height: 100%; overflow: auto;
  padding: 24px 20px; border-radius: 24px 24px 0 0; background: #fff;
  animation: ${ID} 0.25s ease-out;
}
#${ID} h2 { margin: 0 48px 16px 0; font-size: 20px; line-height: 26px; font-weight: 600; }
#${ID} label { display: block; margin-bottom: 12px; font-size: 14px; line-height: 20px; color: #76767a; }
#${ID} input {
  display: block; box-sizing: border-box; width: 100%; height: 48px; margin-top: 4px; padding: 0 14px;
  border: 1px solid #e6e6eb; border-radius: 12px; color: #101014; font: inherit; font-size: 16px;
}
#${ID} button {
  display: block; width: 100%; min-height: 48px; margin-top: 8px; border: 0; border-radius: 24px;
  background: #f2f2f2; color: inherit; font: inherit; font-size: 16px; cursor: pointer;
}
#${ID} button[value="continue"] { background: #101014; color: #fff; font-weight: 600; }
#${ID} button[value="cancel"] {
  position: absolute; top: 12px; right: 8px; width: 48px; margin: 0; background: none; font-size: 24px;
}
@keyframes ${ID} { from { transform: translateY(100%); } }
`;

const markup = `
<form method="dialog">
  <button value="cancel" formnovalidate aria-label="Cancel">×</button>
  <h2 id="${ID}-title"></h2>
  <label>E-mail<input name="email" type="email" required autocomplete="off" /></label>
  <label>First name<input name="name" autocomplete="off" /></label>
  <button value="continue">Continue</button>
</form>`;

/**
 * Plays the page on which an outside service asks who signs in. Any address will do: the same one is
 * the same account.
 */
export const askForAccount = ({title, canceled, refusals}: Question) =>
  new Promise<Account>((resolve, reject) => {
    const sheet = document.createElement('dialog');
    sheet.id = ID;
    sheet.setAttribute('aria-labelledby', `${ID}-title`);
    sheet.innerHTML = `<style>${styles}</style>${markup}`;
    // The title is set as text after the markup is in place, so characters such as "<" in it are
    // shown and not parsed.
    (sheet.querySelector('h2') as HTMLElement).textContent = title;
    const form = sheet.querySelector('form') as HTMLFormElement;
    // A button in a form submits by default, so these need no handler: the code travels as the
    // button's value. A code must therefore not be "continue", "cancel" or empty, which have their
    // own meaning below.
    for (const [label, code] of Object.entries(refusals)) {
      const button = document.createElement('button');
      // Without formNoValidate the required address would have to be filled in before the sheet
      // could be made to fail.
      Object.assign(button, {value: code, formNoValidate: true, textContent: label});
      form.append(button);
    }
    // The close event follows a button as well as Escape, so this one listener settles the promise
    // in each case.
    sheet.addEventListener('close', () => {
      sheet.remove();
      if (sheet.returnValue === 'continue') {
        const given = new FormData(form);
        const read = (field: string) => String(given.get(field)).trim();
        resolve({email: read('email').toLowerCase(), name: read('name')});
        return;
      }
      // Escape leaves no value.
      const isClosed = sheet.returnValue === '' || sheet.returnValue === 'cancel';
      // With a refusal of the value "ERR_REQUEST_FAILED" the error carries just that code, where
      // callers of a real service would look for it.
      const code = isClosed ? canceled : sheet.returnValue;
      reject(Object.assign(new Error(`No account was chosen: ${code}`), {code}));
    });
    document.body.append(sheet);
    // showModal throws for a dialog that is not in the document, so it has to be appended first.
    sheet.showModal();
    form.querySelector('input')?.focus();
  });
