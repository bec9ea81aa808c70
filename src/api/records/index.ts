/**
 * Records as the server sends them. The client's adapters turn them into the application's own
 * records; the stand-in server builds them.
 */

export * from './benefits';
export * from './chat';
export * from './events';
export * from './member';
export * from './questionnaire';
