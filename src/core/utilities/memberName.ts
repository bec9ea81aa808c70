export const LONGEST_NAME = 20;

/** Keeps what a name may be made of. */
export const cleanName = (typed: string) => typed.replace(/[^a-z' ,.]/gi, '');
