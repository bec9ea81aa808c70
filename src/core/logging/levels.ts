import type {LogLevel} from '@/platform/logService/types';

export const LevelPriority = {Debug: 1, Info: 2, Warn: 3, Error: 4} as const;
export type LevelPriority = (typeof LevelPriority)[keyof typeof LevelPriority];

/** A record is sent when its number reaches the configured minimum. */
export const LevelsOrder: Record<LogLevel, LevelPriority> = {
  debug: LevelPriority.Debug,
  info: LevelPriority.Info,
  warn: LevelPriority.Warn,
  error: LevelPriority.Error,
};

export const ENV = {STAGE: 'stage', LIVE: 'live'} as const;
export type ENV = (typeof ENV)[keyof typeof ENV];
