export * from './common';
export * from './benefits';
export * from './chat';
export * from './tags';
export * from './events';
export * from './preferences';
export * from './search';
