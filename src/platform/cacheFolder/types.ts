export type DownloadRequest = {url: string; headers: Record<string, string>; signal: AbortSignal};

/** An answer of any status, whose body waits under a temporary name. */
export type Download = {
  status: number;
  header(name: string): string | undefined;
  /** Of the body as it has arrived, in bytes. */
  size: number;
  /** Gives the address that the file can be read from. */
  keepAs(file: string): Promise<string>;
  discard(): Promise<void>;
};

/** Folders under the device's cache. */
export interface CacheFolders {
  /** Removes one with all that it holds; it may be missing. */
  removeCacheFolder(folder: string): Promise<void>;
  /** The address of a file that was kept there. */
  findCachedFile(folder: string, file: string): Promise<string | undefined>;
  /** Without a whole answer it fails and leaves nothing behind. */
  downloadToCache(folder: string, request: DownloadRequest): Promise<Download>;
}
