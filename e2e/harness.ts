import {resolve} from 'node:path';
import {test as base, expect, type Page} from '@playwright/test';
import {type StandIn, startServer} from '../server/startServer';
import {type Popup, skipPopups} from './skipPopups';

type OpenOptions = {
  path?: string;
  platform?: 'android' | 'ios';
  /** The phone's bars lie over the page: an iPhone's insets, or Android's three buttons. */
  bars?: boolean;
  /** Values that the device has stored before the application starts, by their full key. */
  stored?: Record<string, unknown>;
  /** The popups that are still to come; the member has had the others. */
  due?: Popup[];
  /** A session token that the device holds. */
  token?: string;
};

type Fixtures = {
  /** The build that is served: the application, or the one with the pages of its components. */
  site: 'web' | 'showcase';
  /** A stand-in server of the test's own; see `rule`, `log` and `control`. */
  server: StandIn;
  /** Opens the application as a member would, on a device in the given state. */
  open: (options?: OpenOptions) => Promise<Page>;
  /**
   * The same with somebody signed in: a seeded account by its address, or a new one with the given
   * fields.
   */
  signedInAs: (
    who: string | Parameters<StandIn['control']['member']>[0],
    options?: OpenOptions,
  ) => Promise<{page: Page; id: string; token: string}>;
};

const signIn = ({control, world}: StandIn, who: Parameters<Fixtures['signedInAs']>[0]) => {
  if (typeof who !== 'string') {
    return control.member(who);
  }
  const member = world.byEmail(who);
  if (!member) {
    throw new Error(`There is no account ${who}`);
  }
  return {id: member.id, token: world.sessions.open(member.id)};
};

export const test = base.extend<Fixtures>({
  site: ['web', {option: true}],
  server: async ({site}, use) => {
    const server = await startServer({site: resolve(__dirname, '../dist', site)});
    await use(server);
    await server.close();
  },
  open: async ({page, server}, use) => {
    await use(async ({path = '/', platform = 'android', bars, stored = {}, token, due} = {}) => {
      await skipPopups(page, due);
      const entries = Object.entries(stored).map(([key, value]) => [key, JSON.stringify(value)]);
      if (token) {
        entries.push(['secure.session', JSON.stringify({username: 'user-token', password: token})]);
      }
      await page.addInitScript(values => {
        if (!sessionStorage.getItem('prepared')) {
          sessionStorage.setItem('prepared', 'yes');
          for (const [key, value] of values) {
            localStorage.setItem(key as string, value as string);
          }
        }
      }, entries);
      const url = new URL(path, server.url);
      url.searchParams.set('platform', platform);
      if (bars) {
        url.searchParams.set('bars', 'on');
      }
      await page.goto(url.href);
      return page;
    });
  },
  signedInAs: async ({open, server}, use) => {
    await use(async (who, options) => {
      const member = signIn(server, who);
      return {page: await open({...options, token: member.token}), ...member};
    });
  },
});

/** The start screen's first button, there once the logo has played. */
export const joinButton = (page: Page) => page.getByRole('button', {name: 'Join with Email'});

/** A suspension reaches only whoever listens by then: the session ends with it. */
export const suspend = async (server: StandIn, id: string) => {
  await expect.poll(() => server.world.streams.hasListener(id)).toBe(true);
  server.control.change(id, {suspended: true});
};

export {expect};
