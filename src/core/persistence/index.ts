export {initializePersistence, initialPersistence} from './initialPersistence';
export * from './keys';
export {Persistence, type StoredValue} from './Persistence';
export {safetyJsonParse} from './safetyJsonParse';
export type {KeyIn, Storable} from './storedTable';
