/*
 * Shows a sheet with a title, a text and one button. The caller owns the open state, and the
 * button closes the sheet through the same function as the sheet itself.
 */
import {View} from 'react-native';
import {Button} from '@/components/buttons';
import {ActionSheet} from '@/components/sheets/ActionSheet';
import {LabelText, TitleText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {strings} from '@/resources/strings';

const defaultModalHeight = scaleSize(298);
/**
 * Taken off the sheet's 298, this leaves the content at least 234 before scaling. Longer texts may
 * stretch it, and the growing text keeps the button at the bottom.
 */
const SHEET_PADDING = 2 * scaleSize(32);

/** Tells a member who has not found their city that more are coming. */
export const NewCitiesActionSheet = ({isOpen, close}: {isOpen: boolean; close: () => void}) => (
  <ActionSheet isOpen={isOpen} close={close} showHandle>
    <View style={styles.content}>
      <TitleText text={strings['filter-location-city-new-cities-title']} />
      <LabelText text={strings['filter-location-city-new-cities-subtitle']} style={styles.text} />
      <Button title={strings['filter-location-city-new-cities-button-title']} onPress={close} />
    </View>
  </ActionSheet>
);

const styles = createStyles({
  content: {minHeight: defaultModalHeight - SHEET_PADDING, paddingBottom: scaleSize(16)},
  text: {flexGrow: 1, marginTop: scaleSize(12), marginBottom: scaleSize(24)},
});
