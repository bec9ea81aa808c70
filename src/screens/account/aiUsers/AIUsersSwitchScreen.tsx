/*
 * Lets the member switch AI companions on or off as a draft that reaches the server only through
 * the save button. The stored tag gives the starting position, toggling changes local state and
 * reports the click, and saving hands the draft to saveAIConsent.
 */
import {useState} from 'react';
import {Image, View} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {SaveButton, useEditor} from '@/components/editor';
import {ToggleSwitch} from '@/components/inputs';
import {LabelText} from '@/components/texts';
import {appTheme, createStyles, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {useCurrentUserId} from '@/hooks/member';
import {useIsAIUserDisabled} from '@/hooks/tags';
import {useOnFocus} from '@/hooks/useOnFocus';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {reportFailedSave} from '../edit/saveProfile';
import {TextPage} from '../TextPage';
import {saveAIConsent} from './saveAIConsent';

/** Whether AI companions may write to the member. */
export const AIUsersSwitchScreen = () => {
  const userId = useCurrentUserId();
  // The tag records a refusal, so a member without it counts as having consented.
  const hasConsented = !useIsAIUserDisabled();
  // The stored value only seeds the draft on the first render; after that toggle alone changes it.
  const [isOn, setOn] = useState(hasConsented);
  const {saveAndClose} = useEditor({
    showPage: RedevuEvents.AIUsersSwitchShowPage,
    clickSave: RedevuEvents.AIUsersSwitchClickSave,
  });
  // Nothing is tracked when the outer function runs: it only returns the one that reports the
  // closing.
  useOnFocus(() => () => Redevu.trackEvent(RedevuEvents.AIUsersSwitchClose));

  const toggle = (next: boolean) => {
    setOn(next);
    Redevu.trackEvent(RedevuEvents.AIUsersSwitchClickSwitch, {state: next ? 'on' : 'off'});
  };
  const label = strings['ai-users-switch-screen-toggle-text'];
  // Saving is possible only while the draft differs from the stored choice: on to off enables the
  // button, back to on disables it. A rejected save goes to reportFailedSave before saveAndClose
  // sees the outcome.
  return (
    <View style={styles.screen}>
      <Image source={images.aiUsersSwitch()} resizeMode="contain" style={styles.picture} />
      <TextPage
        title={strings['ai-users-switch-screen-title']}
        paragraphs={[strings['ai-users-switch-screen-subtitle']]}
      >
        <View style={styles.row}>
          <LabelText text={label} style={styles.label} />
          <ToggleSwitch
            accessibilityLabel={label}
            isOn={isOn}
            offColor={appTheme.$frenchGray}
            circleColor={appTheme.$white}
            onToggle={toggle}
          />
        </View>
      </TextPage>
      <SaveButton
        disabled={isOn === hasConsented}
        containerStyle={styles.dock}
        onPress={() => saveAndClose(() => saveAIConsent(userId, isOn).catch(reportFailedSave))}
      />
    </View>
  );
};

/**
 * The picture lies outside the layout at the bottom, so the dock is transparent to let it show
 * through.
 */
const styles = createStyles({
  screen: {flex: 1, backgroundColor: '$white'},
  picture: {
    position: 'absolute',
    bottom: 0,
    alignSelf: 'center',
    width: scaleSizeByHeight(358),
    height: scaleSizeByHeight(470),
  },
  row: {flexDirection: 'row', alignItems: 'center', marginTop: scaleSize(8)},
  label: {flex: 1},
  dock: {backgroundColor: 'transparent'},
});
