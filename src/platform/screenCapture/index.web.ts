import type {ScreenCapture} from './types';

/** A browser cannot block captures; the mark shows what the application asked for. */
export const screenCapture: ScreenCapture = {
  async block(image) {
    const {uri = 'true'} = Object(image) as {uri?: string};
    document.body.dataset.captureBlocked = uri;
  },
  async allow() {
    delete document.body.dataset.captureBlocked;
  },
};
