/** What a subscriber gets each day, until the configuration says it. */
export const defaultVozizDaily = 50;
