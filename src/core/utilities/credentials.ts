/** Refuses only what can be no address: whether it is real, the server judges. */
const EMAIL = /^[^\s@]+@[^\s@.]+(\.[^\s@.]+)+$/;

const SHORTEST_PASSWORD = 6;

/** For a text without white space around it. */
export const isEmailValid = (text: string) => EMAIL.test(text);

/** For a text without white space around it. */
export const isPasswordValid = (text: string) => text.length >= SHORTEST_PASSWORD;

/** An address at any university, not only at the campus that the member belongs to. */
export const isValidStudentEmail = (text: string) => isEmailValid(text) && /\.edu$/i.test(text);
