import type {AppendFile} from './types';

/** The phone reads the file itself while it sends the form. */
export const appendFile: AppendFile = async (form, file) => {
  form.append(file.name, file as unknown as Blob);
};
