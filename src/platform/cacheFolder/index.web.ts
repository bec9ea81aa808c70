// The page holds its files itself. They go with it, as a phone's go at the next start.
import type {CacheFolders} from './types';

export type {Download, DownloadRequest} from './types';

/** The addresses of a folder's files, by their names. */
const folders = new Map<string, Map<string, string>>();

export const removeCacheFolder: CacheFolders['removeCacheFolder'] = async folder => {
  folders.get(folder)?.forEach(address => URL.revokeObjectURL(address));
  folders.delete(folder);
};

export const findCachedFile: CacheFolders['findCachedFile'] = async (folder, name) =>
  folders.get(folder)?.get(name);

export const downloadToCache: CacheFolders['downloadToCache'] = async (folder, request) => {
  const {url, headers, signal} = request;
  const answer = await fetch(url, {headers, signal, cache: 'no-store'});
  const body = await answer.blob();
  return {
    status: answer.status,
    header: name => answer.headers.get(name) ?? undefined,
    size: body.size,
    keepAs: async name => {
      const address = URL.createObjectURL(body);
      folders.set(folder, (folders.get(folder) ?? new Map()).set(name, address));
      return address;
    },
    discard: async () => {},
  };
};
