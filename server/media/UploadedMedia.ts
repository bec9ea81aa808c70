import {randomBytes} from 'node:crypto';
import type {UploadedFile} from './uploadedFiles';

/** Where a file belongs; the same words as in its address. */
export const profileFolder = (memberId: string) => `users/${memberId}`;
export const chatFolder = (recipient: string, sender: string) => `dialogs/${recipient}/${sender}`;

/** Files that members sent, and the names that were deleted, so that nothing is drawn for them. */
export class UploadedMedia {
  private readonly files = new Map<string, UploadedFile>();
  private readonly deleted = new Set<string>();
  private readonly asked = new Map<string, number>();

  /** Returns the base name under which the file is kept. */
  add(folder: string, file: UploadedFile): string {
    const basename = randomBytes(8).toString('hex');
    this.files.set(`${folder}/${basename}`, file);
    return basename;
  }

  find(folder: string, basename: string): UploadedFile | undefined {
    return this.files.get(`${folder}/${basename}`);
  }

  delete(folder: string, basename: string) {
    const path = `${folder}/${basename}`;
    this.files.delete(path);
    this.deleted.add(path);
  }

  isDeleted(folder: string, basename: string) {
    return this.deleted.has(`${folder}/${basename}`);
  }

  /** How often a file was asked for before; a fresh video is not ready at first. */
  countRequest(folder: string, basename: string) {
    const path = `${folder}/${basename}`;
    const before = this.asked.get(path) ?? 0;
    this.asked.set(path, before + 1);
    return before;
  }
}
