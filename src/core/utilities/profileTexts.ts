export const LONGEST_NAME = 20;

/** Of the answer to "What Are You Looking For?". */
export const LONGEST_ANSWER = 300;

/** Keeps what a name may be made of. */
export const cleanName = (typed: string) => typed.replace(/[^a-z' ,.]/gi, '');
