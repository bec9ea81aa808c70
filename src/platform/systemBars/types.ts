/** How far the system's bars reach into the window, in points. */
export type SystemInsets = {top: number; bottom: number};
