import type {Browser} from '@playwright/test';

/** Milliseconds since the address was opened, and the bytes of script that had come. */
export type Moment = {time: number; script: number};

/**
 * The page takes its own times: the runner looks only now and then, at intervals as long as what is
 * measured. As text: the runner's compiler would put names into a function that the page does not
 * know.
 */
const watch = (text: string) => `
  const when = isSo => new Promise(resolve => {
    const observer = new MutationObserver(() => {
      if (!isSo()) return;
      observer.disconnect();
      const script = performance.getEntriesByType('resource')
        .filter(({name}) => name.endsWith('.js'))
        .reduce((sum, file) => sum + file.encodedBodySize, 0);
      // A message that is sent before a frame arrives when the frame has been drawn.
      requestAnimationFrame(() => {
        const {port1, port2} = new MessageChannel();
        port1.onmessage = () => resolve({time: performance.now(), script});
        port2.postMessage(null);
      });
    });
    observer.observe(document, {childList: true, subtree: true, characterData: true});
  });
  window.picture = when(() => document.getElementById('root')?.textContent.includes('${text}'));
  window.buttons = when(() => document.title.endsWith('· Start'));
`;

/** From opening the address, with an empty cache, to the text on the screen. */
export const openTimed = async (browser: Browser, address: string, text: string) => {
  const context = await browser.newContext({viewport: {width: 390, height: 844}});
  const page = await context.newPage();
  await page.addInitScript(watch(text));
  await page.goto(address, {waitUntil: 'commit'});
  return {page, picture: await page.evaluate<Moment>('window.picture')};
};

/** What this machine, as busy as it is now, takes to open a page with nothing in it. */
export const openBare = async (browser: Browser, address: string) => {
  const {page, picture} = await openTimed(browser, address, 'Bare');
  await page.context().close();
  return picture;
};
