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
