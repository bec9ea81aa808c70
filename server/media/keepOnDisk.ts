import {createHash, randomUUID} from 'node:crypto';
import {mkdir, readdir, readFile, rename, writeFile} from 'node:fs/promises';
import {join} from 'node:path';
import {Cache} from './Cache';

const ROOT = join(__dirname, '../../.cache/media');

/** Node has four threads for files and pictures together; the others stay free for requests. */
const AT_ONCE = 2;

let busy = 0;
const waiting: (() => void)[] = [];

/** Runs heavy work in its turn. It must not wait for other such work, which may be behind it. */
export const whenFree = async <T>(work: () => Promise<T>): Promise<T> => {
  if (busy < AT_ONCE) {
    busy += 1;
  } else {
    await new Promise<void>(resolve => waiting.push(resolve));
  }
  try {
    return await work();
  } finally {
    const next = waiting.shift();
    busy -= next ? 0 : 1;
    next?.();
  }
};

const hashOf = (...parts: (string | Buffer)[]) =>
  parts
    .reduce((hash, part) => hash.update(part), createHash('sha256'))
    .digest('hex')
    .slice(0, 24);

/** Named after the code that draws, so that a changed drawing shows at once. */
const findFolder = async () => {
  const sources = (await readdir(__dirname, {recursive: true}))
    .filter(name => /\.(ts|jpg)$/.test(name))
    .sort();
  return join(
    ROOT,
    hashOf(...(await Promise.all(sources.map(name => readFile(join(__dirname, name)))))),
  );
};
let folder: Promise<string> | undefined;

/** Servers of several tests write side by side: a file has its name only once it is whole. */
const store = async (file: string, data: Buffer) => {
  const unfinished = `${file}.${randomUUID()}`;
  await mkdir(join(file, '..'), {recursive: true});
  await writeFile(unfinished, data);
  await rename(unfinished, file);
};

const recent = new Cache<Buffer>(600);

/** What is drawn once serves every later server. Nothing that members upload belongs here. */
export const keepOnDisk = (key: string, make: () => Promise<Buffer>) =>
  recent.get(key, async () => {
    folder ??= findFolder();
    const file = join(await folder, hashOf(key));
    return readFile(file).catch(async () => {
      const made = await make();
      // Without a disk to write to, the next server draws it again.
      await store(file, made).catch(() => {});
      return made;
    });
  });
