import {useState} from 'react';
import {useStore} from '@/hooks/useStore';
import {context} from '@/stores/context';
import type {Listed} from '@/stores/messages/conversation';
import {SafeModeType, useSafeModeState} from '../useSafeModeState';

type Chat = Listed & {userId: string; hideSafeModeReminder: boolean};

const newestFrom = ({messages, messagesIds}: Listed, isOwn: boolean) =>
  messagesIds.find(tag => messages.get(tag)?.outgoing === isOwn);

/** True from the first change of `value` on. */
const useHasChanged = (value: boolean) => {
  const [first] = useState(value);
  const [hasChanged, setChanged] = useState(false);
  if (value !== first && !hasChanged) {
    setChanged(true);
  }
  return hasChanged;
};

/** True when a known on was followed by a known off, and then until the member writes again. */
const useIsJustOff = (flag: boolean | undefined, newestOwn: string | undefined) => {
  const [last, setLast] = useState({flag, newestOwn, isJustOff: false});
  if (last.flag !== flag) {
    setLast({flag, newestOwn, isJustOff: last.flag === true && flag === false});
  }
  return last.isJustOff && last.newestOwn === newestOwn;
};

/** Safe mode's state, and which notices the log shows. They tell only what the server has said. */
export const useSafeMode = ({userId, hideSafeModeReminder, ...chat}: Chat) => {
  const state = useSafeModeState({userId});
  const flag = useStore(context.messages.store, ({users}) => users[userId]?.safeModeEnabled);
  const newestOwn = newestFrom(chat, true);
  const hasWritten = useHasChanged(hideSafeModeReminder);
  const isJustOff = useIsJustOff(flag, newestOwn) && state.safeModeFeatureEnabled;

  const isOn = state.safeModeEnabled && flag === true;
  const isOwn = state.safeModeType === SafeModeType.My;
  const isOneSided = !hasWritten && !(newestOwn && newestFrom(chat, false));
  const isReminded = isOwn && isOn && !hideSafeModeReminder;
  return {
    ...state,
    showSafeModeEnabledNewChat: isReminded && isOneSided,
    showSafeModeEnabledOldChat: isReminded && !isOneSided,
    showSafeModeDisabled: isOwn && isJustOff,
    showSafeModeDescriptionForCompanion: !isOwn && isOn && isOneSided,
    showSafeModeDisabledForCompanion: !isOwn && isJustOff,
  };
};
