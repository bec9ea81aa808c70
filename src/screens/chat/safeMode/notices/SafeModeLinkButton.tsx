/*
 * Shows the words for safe mode as a link inside a notice, and opens the modal that suits whose
 * safe mode it is.
 */
import {memo} from 'react';
import {TouchableOpacity} from 'react-native';
import {LabelText} from '@/components/texts';
import {hitSlop} from '@/core/theme';
import {strings} from '@/resources/strings';
import {explainSafeMode} from '../explainSafeMode';
import {SafeModeType} from '../useSafeModeState';
import {noticeStyles} from './noticeStyles';

type SafeModeLinkButtonProps = {userId?: string; safeModeType?: SafeModeType; name?: string};

/**
 * The defaults suit the companion's notice, which passes only a name. With `SafeModeType.My` the
 * caller has to give `userId`, since the modal that switches safe mode off works with it.
 */
export const SafeModeLinkButton = memo(
  ({userId = '', safeModeType = SafeModeType.Companion, name}: SafeModeLinkButtonProps) => {
    const open = () => explainSafeMode(safeModeType, userId, name);
    return (
      <TouchableOpacity
        accessibilityRole="link"
        hitSlop={hitSlop}
        onPressIn={open}
        // For screen readers; a route that is open already stays.
        onPress={open}
      >
        <LabelText size="small" text={strings['safe-mode']} style={noticeStyles.link} />
      </TouchableOpacity>
    );
  },
);
