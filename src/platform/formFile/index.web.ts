import type {AppendFile} from './types';

/** Here a form takes only what has been read; the type given stays, whatever the address says. */
export const appendFile: AppendFile = async (form, {name, uri, type}) => {
  const content = await fetch(uri).then(answer => answer.blob());
  form.append(name, new Blob([content], {type}), name);
};
