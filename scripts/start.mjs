/*
 * Installs, builds the site and runs the server; exits with 1 if that fails.
 */
import {buildSite, install, run} from './lib/prepare.mjs';

install();
await buildSite();
process.exit(run('npx', ['tsx', 'server/main.ts']) ? 0 : 1);
