/*
 * Shows the one safe mode notice that is due at the newest end of the log, or nothing. The flags
 * come from outside, as `useSafeMode` works them out; here they only choose the text. The notice
 * for a new chat has a line more, with the link to switch safe mode off.
 */
import {memo} from 'react';
import {View} from 'react-native';
import {LabelText} from '@/components/texts';
import {strings} from '@/resources/strings';
import {SafeModeType} from '../useSafeModeState';
import {noticeStyles} from './noticeStyles';
import {SafeModeLinkButton} from './SafeModeLinkButton';

type SafeModeListHeaderProps = {
  userId: string;
  name?: string;
  showSafeModeEnabledNewChat: boolean;
  showSafeModeEnabledOldChat: boolean;
  showSafeModeDisabled: boolean;
  showSafeModeDisabledForCompanion: boolean;
};

/** Below the newest message. No two of its notices are due at once. */
export const SafeModeListHeader = memo(({userId, name = '', ...due}: SafeModeListHeaderProps) => {
  // The first flag that is true gives the text. With only `showSafeModeDisabled` set, the first
  // two terms are false and the third gives the text that safe mode is off.
  const text =
    (due.showSafeModeEnabledNewChat && strings['chat-screen-safe-mode-enabled-2']) ||
    (due.showSafeModeEnabledOldChat && strings['chat-screen-safe-mode-still-enabled']) ||
    (due.showSafeModeDisabled && strings['chat-screen-safe-mode-is-off']) ||
    (due.showSafeModeDisabledForCompanion &&
      strings.formatString(strings['chat-screen-safe-mode-disabled-by-user'], name));
  // With no flag set `text` is false, and null keeps the margin of `below` out of the log.
  return text ? (
    <View style={noticeStyles.below}>
      {due.showSafeModeEnabledNewChat && (
        <View style={noticeStyles.row}>
          <LabelText size="small" text={strings['chat-screen-safe-mode-enabled-1']} />
          <SafeModeLinkButton userId={userId} safeModeType={SafeModeType.My} name={name} />
        </View>
      )}
      <LabelText size="small" text={text} style={noticeStyles.text} />
    </View>
  ) : null;
});
