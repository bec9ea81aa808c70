// How the analytics events of the chat write their values.

export const getOnOffValueForRedevu = (flag: unknown) => (flag ? 'on' : 'off');

/** `time` in milliseconds; without one the medium stays. */
export const getDisappearValueForRedevu = (time: number | null | undefined) => {
  if (time === undefined || time === null) {
    return 'keep_in_chat';
  }
  return time === 0 ? 'show_once' : `${time / 1000}_seconds`;
};
