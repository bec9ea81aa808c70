import type {UserGender} from '@/api/enumerations';
import {buildSettings} from '@/core/config/buildSettings';

export const getRandomIndex = () => Math.floor(999_000 * Math.random()) + 1000;

/** All mail for test members goes to the developer's mailbox. */
export const getRootEmailForGender = (gender: UserGender, index: number) =>
  buildSettings.developerEmail.replace('@', `+${gender}${index}@`);
