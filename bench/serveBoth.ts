import {readFileSync, writeFileSync} from 'node:fs';
import {join, resolve} from 'node:path';
import {startServer} from '../server/startServer';

export const dist = resolve(__dirname, '../dist');

/** Two servers: one with the application, one with a page of the same form that only says "Bare". */
export const serveBoth = async () => {
  const page = readFileSync(join(dist, 'web/index.html'), 'utf8');
  // One script in place of all of ours, no question to the server and no fonts.
  writeFileSync(
    join(dist, 'bare/index.html'),
    page
      .replace(/<script id="early-\w+">.*?<\/script>/gs, '')
      .replace(
        /(<script src="[^"]+" defer><\/script>)+/,
        '<script src="/index.js" defer></script>',
      ),
  );
  const orvel = await startServer({site: join(dist, 'web')});
  const bare = await startServer({site: join(dist, 'bare')});
  return {orvel, bare, close: () => Promise.all([orvel.close(), bare.close()])};
};
