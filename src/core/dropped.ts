/** Ends a wait whose work no longer counts, mostly because its member has left. It is no failure. */
export const DROPPED = new Error('The action was dropped');

export const isDropped = (error: unknown) => error === DROPPED;
