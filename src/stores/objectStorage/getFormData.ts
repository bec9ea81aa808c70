import {appendFile} from '@/platform/formFile';

/** A file of the device that is to be uploaded. */
export type FileToUpload = {
  /** With its extension. */
  name: string;
  uri: string;
  /** "image/*", "video/*" or a concrete type. */
  mediatype?: string;
  /** The concrete type of a file without `mediatype`. */
  type?: string;
  width?: number;
  height?: number;
};

const typeOf = ({name, mediatype, type = ''}: FileToUpload) => {
  const extension = name.slice(name.lastIndexOf('.') + 1).toLowerCase();
  return mediatype ? mediatype.replace('*', extension) : type;
};

/** A form with one part for each file, named like the file. */
export const getFormData = async (files: FileToUpload | FileToUpload[]) => {
  const form = new FormData();
  for (const file of [files].flat()) {
    await appendFile(form, {name: file.name, uri: file.uri, type: typeOf(file)});
  }
  return form;
};
