export {buildSettings} from './buildSettings';
export {Config} from './Config';
export {ConfigResolver} from './ConfigResolver';
export {appConfig, type ClientConfig, clientConfig, staticConfig} from './clientConfig';
export {isRecord, mergeTrees} from './mergeTrees';
