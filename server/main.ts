/*
 * Starts the server from the environment's settings, then draws the first photos in the background
 * while it already answers.
 */
import {existsSync} from 'node:fs';
import {resolve} from 'node:path';
import {drawAhead} from './drawAhead';
import {startServer} from './startServer';

/**
 * An empty `PORT` counts as unset, because `||` passes over it too.
 */
const port = Number(process.env.PORT || 8787);
const site = resolve(__dirname, '../dist/web');

startServer({
  port,
  host: process.env.HOST,
  site: existsSync(site) ? site : undefined,
  habits: true,
}).then(
  server => {
    console.log(`Orvel is at ${server.url}`);
    drawAhead(server.world).catch(console.error);
  },
  error => {
    console.error(
      error.code === 'EADDRINUSE'
        ? `Port ${port} is in use. Stop what runs there, or choose another: PORT=${port + 1} npm start`
        : `The server did not start: ${error.message}`,
    );
    process.exit(1);
  },
);
