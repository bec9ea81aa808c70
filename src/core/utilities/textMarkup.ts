// Texts that the server writes carry small marks: links, the member's name, remarks in brackets.

/** "[link=target]label[/link]" becomes its label. */
export const replaceLinkWithValue = (text?: string | null) =>
  (text ?? '').replace(/\[link=.+?\](.+?)\[\/link\]/g, '$1');

export const replaceNameInText = (text?: string | null, name?: string | null) =>
  (text ?? '').replaceAll('{Name}', () => name || 'User');

export const removeTextInBrackets = (text: string) => text.replace(/\[.*?\]/g, '').trim();

export const EMPHASIS_TAG = /(<\/?(?:b|i|bi)>)/;

export const removeHTMLTags = (text: string) => text.replace(/<\/?(?:b|i|bi)>/g, '');
