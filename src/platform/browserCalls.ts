type Call = {service: string; call: string; details: unknown[]};

const KEPT = 1000;

const browser = globalThis as {orvelCalls?: Call[]};

/**
 * A browser has none of the outside services. Their twins note what they were asked to do in
 * `window.orvelCalls`, newest last, where tests and testers read it.
 */
export const noteCall = (service: string, call: string, ...details: unknown[]) => {
  const calls = (browser.orvelCalls ??= []);
  calls.push({service, call, details});
  if (calls.length > KEPT) {
    calls.shift();
  }
};
