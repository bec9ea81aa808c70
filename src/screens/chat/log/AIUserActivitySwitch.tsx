import {TouchableOpacity} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {UserTagType} from '@/api/enumerations';
import {LabelText} from '@/components/texts';
import {finished} from '@/core/flux';
import {ignoreFailure} from '@/core/guard';
import {createStyles, hitSlop12, scaleSizeByHeight} from '@/core/theme';
import {useIsAIUserDisabled} from '@/hooks/tags';
import {useAction} from '@/hooks/useAction';
import {strings} from '@/resources/strings';
import {context} from '@/stores/context';

/** Switches the AI companions' own messages off and on; its text follows the server's answer. */
export const AIUserActivitySwitch = () => {
  const isOff = useIsAIUserDisabled();
  const {run: toggle} = useAction(() => {
    const {deleteUserTag, applyUserTag} = context.user.tags.actions;
    Redevu.trackEvent(
      isOff
        ? RedevuEvents.ChatAIUserActivityClickEnable
        : RedevuEvents.ChatAIUserActivityClickDisable,
    );
    return finished(done => (isOff ? deleteUserTag : applyUserTag)(UserTagType.AIDisabled, done));
  }, ignoreFailure);

  return (
    <TouchableOpacity
      accessibilityRole="button"
      hitSlop={hitSlop12}
      style={styles.switch}
      delayPressIn={0}
      onPressIn={() => toggle()}
      // A screen reader's press has no beginning.
      accessibilityActions={[{name: 'activate'}]}
      onAccessibilityAction={() => toggle()}
    >
      <LabelText
        size="small"
        text={strings[isOff ? 'ai-users-activity-enable' : 'ai-users-activity-disable']}
        style={styles.text}
      />
    </TouchableOpacity>
  );
};

const styles = createStyles({
  switch: {alignSelf: 'center', marginTop: scaleSizeByHeight(24)},
  text: {textAlign: 'center', textDecorationLine: 'underline'},
});
