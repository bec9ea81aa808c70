/** A path that must not be asked for; the request that gets it fails without being sent. */
export class InvalidPath extends Error {}

export type Path = string | InvalidPath;

/** Part of a path that is already in its final form. */
class Literal {
  constructor(readonly text: string) {}
}

type Parameter = string | number | Literal | InvalidPath;

const segment = (value: Parameter): string => {
  if (value instanceof Literal) {
    return value.text;
  }
  const text = value instanceof InvalidPath ? '' : String(value ?? '');
  if (text === '' || text === '.' || text === '..') {
    throw new InvalidPath(`"${text}" cannot stand in a path`);
  }
  return encodeURIComponent(text);
};

/**
 * A request's path. Each parameter travels as one escaped segment, so that text from outside (a
 * link's code, a file's name) never reaches another resource.
 */
export const path = (fixed: TemplateStringsArray, ...parameters: Parameter[]): Path => {
  try {
    return fixed.reduce(
      (text, part, index) => text + segment(parameters[index - 1] as Parameter) + part,
    );
  } catch (error) {
    return error as InvalidPath;
  }
};

/** Member ids are digits; anything else names nobody. */
export const member = (id: string | number | undefined): Parameter =>
  /^\d+$/.test(String(id ?? '')) ? String(id) : new InvalidPath(`"${id}" is no member id`);

/** Two members' ids, the numerically lower first. */
export const dialog = (a: string, b: string): Parameter => {
  const ids = [a, b].map(id => (/^\d+$/.test(String(id)) ? BigInt(id) : undefined));
  const [first, second] = ids;
  if (first === undefined || second === undefined) {
    return new InvalidPath('A dialog is between two members');
  }
  return new Literal(first < second ? `${first}:${second}` : `${second}:${first}`);
};
