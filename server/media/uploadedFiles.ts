/*
 * Reads the files of a multipart request fully into memory, notes them on request.logged when that
 * is set, and returns the non-empty ones of the wanted kinds. The return type promises at least
 * one file, so callers need no check for an empty list.
 */
import type {FastifyRequest} from 'fastify';
import {Refusal} from '../errors';

export type UploadedFile = {name: string; type: string; data: Buffer};

/** The files of these kinds that a request brings; without any it is refused. */
export const uploadedFiles = async (
  request: FastifyRequest,
  ...kinds: ('image' | 'video')[]
): Promise<[UploadedFile, ...UploadedFile[]]> => {
  const files: UploadedFile[] = [];
  if (request.isMultipart()) {
    for await (const part of request.files()) {
      files.push({name: part.filename, type: part.mimetype, data: await part.toBuffer()});
    }
  }
  // Noted before the filter, so a refused upload shows up too, with its byte count in place of its
  // contents.
  if (request.logged) {
    request.logged.body = files.map(({name, type, data}) => ({name, type, bytes: data.length}));
  }
  const [first, ...more] = files.filter(
    ({type, data}) => data.length > 0 && kinds.some(kind => type.startsWith(`${kind}/`)),
  );
  if (!first) {
    throw new Refusal(400, 'file', 'Please choose a photo or a video.');
  }
  return [first, ...more];
};
