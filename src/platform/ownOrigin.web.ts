/**
 * In a browser this is the origin that served the page.
 */
export const ownOrigin = location.origin;
