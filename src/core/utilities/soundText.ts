/** Texts from outside may be anything, and a record in a text's place ends the drawing of its screen. */
export const soundText = (value: unknown) =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';
