/** He is told of her safe mode because he asked, or because it has stopped his message. */
export const SafeModeOnModalType = {Info: 'info', Warning: 'warning'} as const;
export type SafeModeOnModalType = (typeof SafeModeOnModalType)[keyof typeof SafeModeOnModalType];
