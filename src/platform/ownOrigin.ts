import {type TurboModule, TurboModuleRegistry} from 'react-native';
import {buildSettings} from '@/core/config/buildSettings';

interface SourceCode extends TurboModule {
  getConstants(): {scriptURL: string | null};
}

const findStandIn = () => {
  const script = TurboModuleRegistry.get<SourceCode>('SourceCode')?.getConstants().scriptURL;
  const computer = script?.match(/^https?:\/\/(\[.+?\]|[^:/]+)/)?.[1] ?? (script && 'localhost');
  return computer ? `http://${computer}:${buildSettings.standInPort}` : '';
};

/**
 * The server that the application came with. For a development build that is the stand-in server on
 * the computer that its script came from, by whatever name the simulator, emulator or phone knows
 * that computer. A release has none.
 */
export const ownOrigin = __DEV__ ? findStandIn() : '';
