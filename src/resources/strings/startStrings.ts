import enUS from './en-US.start.json';

/** The texts of the first picture, which does not wait for the whole table. `strings` has them too. */
export const startStrings = enUS;
