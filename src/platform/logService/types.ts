export type LogLevel = 'debug' | 'info' | 'warn' | 'error';

/** The outside service that collects log records. */
export interface LogService {
  start(environment: string): Promise<void>;
  log(level: LogLevel, message: string, attributes: Record<string, unknown>): void;
  setUser(user: {id?: string; uuid: string}): void;
}
