import {memo} from 'react';
import {View} from 'react-native';
import {LabelText} from '@/components/texts';
import {strings} from '@/resources/strings';
import {noticeStyles} from './noticeStyles';
import {SafeModeLinkButton} from './SafeModeLinkButton';

/** Above the oldest message. */
export const SafeModeDescriptionForCompanion = memo(({name = ''}: {name?: string}) => (
  <View style={[noticeStyles.row, noticeStyles.above]}>
    <LabelText
      size="small"
      text={strings.formatString(strings['chat-screen-user-using-safe-mode'], name)}
    />
    <SafeModeLinkButton name={name} />
  </View>
));
