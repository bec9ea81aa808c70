/** An answer that refuses a request: the field or area at fault, and a sentence that may be shown. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly src: string,
    readonly desc: string,
    readonly extra: Record<string, unknown> = {},
  ) {
    super(desc);
  }
}

export const notFound = (src: string) => new Refusal(404, src, 'This does not exist any more.');
export const forbidden = (src: string) => new Refusal(403, src, 'This belongs to another member.');
export const unauthorized = () => new Refusal(401, 'authorization', 'Please sign in again.');
export const conflict = (src: string, desc: string) => new Refusal(409, src, desc);
