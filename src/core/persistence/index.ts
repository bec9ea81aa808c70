export {initializePersistence, initialPersistence} from './initialPersistence';
export * from './keys';
export {Persistence} from './Persistence';
export {safetyJsonParse} from './safetyJsonParse';
