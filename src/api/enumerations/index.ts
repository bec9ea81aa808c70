export * from './benefits';
export * from './chat';
export * from './common';
export * from './events';
export * from './media';
export * from './preferences';
export * from './search';
export * from './tags';
