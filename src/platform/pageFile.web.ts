/**
 * An address for a file of the page. The browser ignores what follows its "#", and the application
 * finds the name there, after the last "/", as on a phone.
 */
export const pageFile = (content: Blob, name: string) => ({
  uri: `${URL.createObjectURL(content)}#/${name}`,
  name,
});
