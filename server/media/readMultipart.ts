import type {FastifyRequest} from 'fastify';
import {Refusal} from '../errors';

export type UploadedFile = {name: string; type: string; data: Buffer};

/** The body of a form with files. The request log shows what was in it, without the contents. */
export class Upload {
  constructor(readonly files: UploadedFile[]) {}

  toJSON() {
    return this.files.map(({name, type, data}) => ({name, type, bytes: data.length}));
  }
}

/** The files of these kinds that a request brings; without any it is refused. */
export const uploadedFiles = (
  {body}: FastifyRequest,
  ...kinds: ('image' | 'video')[]
): [UploadedFile, ...UploadedFile[]] => {
  const files = body instanceof Upload ? body.files : [];
  const [first, ...more] = files.filter(
    ({type, data}) => data.length > 0 && kinds.some(kind => type.startsWith(`${kind}/`)),
  );
  if (!first) {
    throw new Refusal(400, 'file', 'Please choose a photo or a video.');
  }
  return [first, ...more];
};

/** Some clients name the content type without its boundary; the body begins with it. */
const boundaryOf = (contentType: string, body: Buffer) =>
  contentType.match(/boundary="?([^";]+)/)?.[1] ??
  body.subarray(2, body.indexOf('\r\n')).toString('latin1');

const END_OF_LINE = '\r\n';
const END_OF_HEADERS = '\r\n\r\n';

const readPart = (part: Buffer): UploadedFile | undefined => {
  const end = part.indexOf(END_OF_HEADERS);
  const headers = part.subarray(0, end).toString('utf8');
  const name = headers.match(/filename="([^"]*)"/i)?.[1];
  if (end < 0 || name === undefined) {
    return undefined; // an ordinary field
  }
  return {
    name,
    type: headers.match(/^content-type:\s*([^\s;]+)/im)?.[1]?.toLowerCase() ?? '',
    data: part.subarray(end + END_OF_HEADERS.length),
  };
};

export const readMultipart = (request: FastifyRequest, body: Buffer): Upload => {
  const mark = Buffer.from(`--${boundaryOf(request.headers['content-type'] ?? '', body)}`);
  const files: UploadedFile[] = [];
  let start = body.indexOf(mark);
  while (start >= 0) {
    const next = body.indexOf(Buffer.concat([Buffer.from(END_OF_LINE), mark]), start + mark.length);
    if (next < 0) {
      break;
    }
    const file = readPart(body.subarray(start + mark.length + END_OF_LINE.length, next));
    if (file) {
      files.push(file);
    }
    start = next + END_OF_LINE.length;
  }
  return new Upload(files);
};
