export type CrashReportOptions = {
  release: string;
  dist: string;
  environment: string;
  /** Errors with these texts are nobody's fault. */
  ignoreErrors: string[];
};

/** The outside services that collect crashes. */
export interface CrashReports {
  start(options: CrashReportOptions): void;
  setUserId(id: string): void;
  recordError(error: Error): void;
}
