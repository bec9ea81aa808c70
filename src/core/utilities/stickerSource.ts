import {context} from '@/stores/context';
import {clientConfig} from '../config';

/** A sticker's whole address; its path comes with the list of stickers. */
export const stickerSource = (path: string) =>
  (context.config.store.getState().resourcesHost ?? clientConfig.resourcesHost) + path;
