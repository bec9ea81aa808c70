import type {ScriptErrorHandler} from './types';

type Handlers = {
  getGlobalHandler(): ScriptErrorHandler;
  setGlobalHandler(handler: ScriptErrorHandler): void;
};

const {ErrorUtils} = globalThis as unknown as {ErrorUtils: Handlers};

/** Tells of errors that nobody has caught. While developing, the usual report shows as well. */
export const handleScriptErrors = (handler: ScriptErrorHandler) => {
  const usual = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    handler(error, isFatal);
    if (__DEV__) {
      usual(error, isFatal);
    }
  });
};
