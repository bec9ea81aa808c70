import type {ScreenCapture} from './types';

/** A browser cannot block captures; the mark shows what the application asked for. */
export const screenCapture: ScreenCapture = {
  async block(image) {
    document.body.dataset.captureBlocked = image ? String(image) : 'true';
  },
  async allow() {
    delete document.body.dataset.captureBlocked;
  },
};
