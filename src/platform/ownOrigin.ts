/** The address that the page came from; a phone has none. */
export const ownOrigin = '';
