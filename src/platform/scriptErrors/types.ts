/** `error` is whatever was thrown; a fatal one has ended what the application was doing. */
export type ScriptErrorHandler = (error: unknown, isFatal: boolean) => void;
