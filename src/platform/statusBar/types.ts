/** The colour of the system's texts and icons above the screen. */
export type BarStyle = 'light-content' | 'dark-content';
