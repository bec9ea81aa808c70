export {Logger, type LogRecord} from './Logger';
export {ENV, LevelPriority, LevelsOrder} from './levels';
export {GoogleMessages, LoggerMessages, LoggerServices} from './names';
