/** Base64 of a text's UTF-8 bytes, standard alphabet with padding. */
export const toBase64 = (text: string) =>
  btoa(String.fromCharCode(...new TextEncoder().encode(text)));

/** The same for places that take neither "+" and "/" nor padding. */
export const toBase64Url = (text: string) =>
  toBase64(text).replace(/\+/g, '-').replace(/\//g, '_').replace(/=+$/, '');
