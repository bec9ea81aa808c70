import type {Page} from '@playwright/test';
import type {StandIn} from '../server/startServer';

export const fieldOf = (page: Page) => page.getByRole('textbox', {name: 'Message...'}).last();

export const inputButton = (page: Page, name: string) =>
  page.getByTestId('chat-input').last().getByRole('button', {name, exact: true});

export const write = async (page: Page, text: string) => {
  await fieldOf(page).fill(text);
  await inputButton(page, 'Send').click();
};

/** The bodies of the messages that were sent to the server, whatever it answered. */
export const messagesPosted = (server: StandIn) =>
  server.log
    .after()
    .filter(({method, path}) => method === 'POST' && /^\/dialogs\/messages\/[^/]+$/.test(path))
    .map(({body}) => body as {tag: string; text: string; reference?: string; meta: object});

export const textsPosted = (server: StandIn) => messagesPosted(server).map(({text}) => text);

type File = {mimeType: string; buffer: Buffer};
type Fiber = {updateQueue?: {memoCache?: {data: unknown[][]}}; return?: Fiber};
type SendLayer = {sendMedia?: (draft: object) => void};

/** Hands a file to the open chat's send layer, as the camera does. */
export const sendFile = (page: Page, {mimeType, buffer}: File, draft: object = {}) =>
  page
    .getByTestId('chat-input')
    .last()
    .evaluate(
      (bar, {type, bytes, rest}) => {
        let fiber: Fiber | undefined = Object.entries(bar).find(([key]) =>
          key.startsWith('__reactFiber'),
        )?.[1];
        let layer: SendLayer | undefined;
        while (fiber && !layer) {
          // The compiler keeps what a component's hooks have returned.
          const kept = (fiber.updateQueue?.memoCache?.data.flat() ?? []) as (SendLayer | null)[];
          layer = kept.find(value => value?.sendMedia) ?? undefined;
          fiber = fiber.return;
        }
        if (!layer?.sendMedia) {
          throw new Error('The input has no send layer');
        }
        const content = Uint8Array.from(atob(bytes), letter => letter.charCodeAt(0));
        const uri = URL.createObjectURL(new Blob([content], {type}));
        layer.sendMedia({media: {uri, type}, safeModeEnabled: true, ...rest});
      },
      {type: mimeType, bytes: buffer.toString('base64'), rest: draft},
    );
