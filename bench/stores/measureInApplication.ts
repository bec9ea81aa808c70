import {spawn} from 'node:child_process';
import {resolve} from 'node:path';

/**
 * Runs a file of this folder, which works with the real stores, in a process of its own, so that the
 * server's memory does not count. It writes its figures to the fourth file descriptor.
 */
export const measureInApplication = <Figures>(file: string, env: Record<string, string> = {}) =>
  new Promise<Figures>((done, fail) => {
    const jest = resolve(__dirname, '../../node_modules/jest/bin/jest.js');
    const config = resolve(__dirname, 'jest.config.js');
    const child = spawn(
      process.execPath,
      ['--expose-gc', jest, '--config', config, '-i', `/${file}.ts$`],
      {
        env: {...process.env, ...env},
        stdio: ['ignore', 'ignore', 'pipe', 'pipe'],
      },
    );
    const [, , errors, figures] = child.stdio.map(stream => {
      const texts: string[] = [];
      stream?.on('data', text => texts.push(String(text)));
      return texts;
    });
    child.on('close', code =>
      code === 0 ? done(JSON.parse(figures?.join('') ?? '')) : fail(new Error(errors?.join(''))),
    );
  });
