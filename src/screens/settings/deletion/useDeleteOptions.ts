import {useState} from 'react';
import {useIsAccountHidden, useIsNotificationsDisabled} from '@/hooks/tags';
import {strings} from '@/resources/strings';

const OPTIONS = [
  'hide-account',
  'clear-activity',
  'turn-off-notifications',
  'sign-out',
  'delete-account',
] as const;
export type DeleteOption = (typeof OPTIONS)[number];

/** What the member can still do instead of deleting. A choice that vanishes yields to the first. */
export const useDeleteOptions = () => {
  const isDone: Partial<Record<DeleteOption, boolean>> = {
    'hide-account': useIsAccountHidden(),
    'turn-off-notifications': useIsNotificationsDisabled(),
  };
  const shown = OPTIONS.filter(id => !isDone[id]);
  const first = isDone['hide-account'] ? 'clear-activity' : 'hide-account';
  const [chosen, choose] = useState<string>(first);
  return {
    options: shown.map(id => ({id, text: strings[`delete-account-options-${id}`]})),
    selected: shown.find(id => id === chosen) ?? first,
    choose,
  };
};
