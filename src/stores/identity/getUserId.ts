import {context} from '../context';

/** The id that a per-member key stands for now; no key and "default" mean the signed-in member. */
export const getUserId = (key?: string) =>
  key && key !== 'default' ? String(key) : (context.identity.selectors.userId ?? '');
