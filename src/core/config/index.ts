export {buildSettings} from './buildSettings';
export {appConfig, type ClientConfig, clientConfig, staticConfig} from './clientConfig';
export {isRecord, mergeTrees} from './mergeTrees';
