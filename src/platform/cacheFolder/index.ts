/*
 * Downloads a body into a numbered temporary file within a cache folder and hands it back with its
 * status and headers. The caller judges these and then calls `keepAs`, which gives the body the
 * name that `findCachedFile` looks for, or `discard`, which removes it. When the download fails or
 * is cancelled, the temporary file is removed before the error goes on.
 */
import {Directory, File, Paths} from 'expo-file-system';
// The newer calls tell neither the status of a download nor its headers.
import {createDownloadResumable, FileSystemSessionType} from 'expo-file-system/legacy';
import {ignoreFailure} from '@/core/guard';
import type {CacheFolders} from './types';

export type {Download, DownloadRequest} from './types';

const remove = async (entry: Directory | File) => {
  if (entry.exists) {
    entry.delete();
  }
};

export const removeCacheFolder: CacheFolders['removeCacheFolder'] = async folder =>
  remove(new Directory(Paths.cache, folder));

export const findCachedFile: CacheFolders['findCachedFile'] = async (folder, name) => {
  const file = new File(Paths.cache, folder, name);
  return file.exists ? file.uri : undefined;
};

/**
 * Part of the temporary name, so that two downloads at once do not write to one file: the first
 * gets `1.part`, the second `2.part`.
 */
let downloads = 0;

export const downloadToCache: CacheFolders['downloadToCache'] = async (folder, request) => {
  const directory = new Directory(Paths.cache, folder);
  directory.create({idempotent: true});
  downloads += 1;
  const body = new File(directory, `${downloads}.part`);
  const task = createDownloadResumable(request.url, body.uri, {
    headers: request.headers,
    // In the background an iPhone never gives up: without a network nothing would be said.
    sessionType: FileSystemSessionType.FOREGROUND,
  });
  const cancel = () => task.cancelAsync().catch(ignoreFailure);
  request.signal.addEventListener('abort', cancel);
  try {
    const answer = await task.downloadAsync();
    if (!answer) {
      throw new Error('The download was cancelled');
    }
    // `Headers` finds a name in whatever case the server wrote it.
    const headers = new Headers(answer.headers);
    return {
      status: answer.status,
      header: name => headers.get(name) ?? undefined,
      size: body.exists ? body.size : 0,
      keepAs: async name => {
        const file = new File(directory, name);
        await body.move(file, {overwrite: true});
        return file.uri;
      },
      discard: () => remove(body),
    };
  } catch (error) {
    await remove(body);
    throw error;
  } finally {
    // The signal may outlive the download, and a later abort has nothing left to cancel.
    request.signal.removeEventListener('abort', cancel);
  }
};
