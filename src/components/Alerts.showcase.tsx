/*
 * Lists the application's alerts and action sheets as buttons, each of which opens one with a tap.
 * `shown` maps a button's title to the function that opens the dialog, and the component turns its
 * entries into links. The samples written out here have buttons without handlers.
 */
import {Samples} from '@/developer/showcase/Samples';
import {showActionSheet, showAlert} from '@/platform/dialogs';
import {openSystemSettings} from '@/platform/systemSettings';
import {Resources} from '@/resources';
import * as alerts from './alerts';
import {LinkButton} from './texts';

const {strings} = Resources;

/**
 * Titles serve as React keys too, so they must differ. Cancel is appended after the report
 * reasons, and `cancelIndex` 6 points at it only while there are six of them.
 */
const shown = {
  'Something went wrong': () => alerts.showSomethingWentWrongAlert(),
  'E-mail verified': () => alerts.showEmailVerifiedAlert(),
  'Profile deleted': () => alerts.showProfileDeletedAlert(),
  'Notifications off': () => alerts.showNotificationsOffAlert(),
  Reported: () => alerts.showBlockReportAlert('report'),
  Blocked: () => alerts.showBlockReportAlert('block'),
  'Clear account': () => alerts.showClearAccountActionSheet(),
  'Report reasons': () =>
    showActionSheet(
      {options: [...strings['report-action-sheet-reasons'], strings.cancel], cancelIndex: 6},
      () => {},
    ),
  'Two buttons': () =>
    showAlert('Log out?', 'You can come back at any time.', [
      {text: 'Cancel', style: 'cancel'},
      {text: 'Log Out', style: 'destructive'},
    ]),
  'Three buttons': () =>
    showAlert('Save the changes?', undefined, [
      {text: 'Save'},
      {text: 'Discard', style: 'destructive'},
      {text: 'Cancel', style: 'cancel'},
    ]),
  Settings: openSystemSettings,
};

/**
 * `void` drops whatever an entry returns.
 */
export default () => (
  <Samples>
    {Object.entries(shown).map(([name, show]) => (
      <LinkButton key={name} title={name} onPress={() => void show()} />
    ))}
  </Samples>
);
