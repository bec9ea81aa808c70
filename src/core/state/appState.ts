import {valueHolder} from './valueHolder';

export const AppState = {
  /** Neither a member nor a stored session token. */
  AuthRequired: 'authorization-required',
  Authorized: 'authorized',
  /** Signed in, and still in the questionnaire. */
  Onboarding: 'onboarding',
} as const;
export type AppState = (typeof AppState)[keyof typeof AppState];

/** None until the root stack, which alone sets it, has decided. */
export const appState = valueHolder<'state', AppState | null>('state', null, {isOfDevice: true});
