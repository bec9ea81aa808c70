import {readFileSync} from 'node:fs';
import type {AppendFile} from '@/platform/formFile/types';

/** In tests against the stand-in server there is no phone that would read the file. */
export const appendFile: AppendFile = async (form, {name, uri, type}) =>
  form.append(name, new Blob([readFileSync(uri)], {type}), name);
