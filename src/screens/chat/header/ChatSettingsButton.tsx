/*
 * Renders an icon button that opens an action sheet and turns the chosen index into an action.
 * Blocking and reporting come from `useReportActions`, deleting and cancelling are handled here.
 * The events sent from here carry the payload which that hook returns.
 */
import {Redevu, RedevuEvents} from '@/analytics';
import {ImageButton} from '@/components/buttons';
import {appTheme} from '@/core/theme';
import {NavigationService} from '@/navigation/NavigationService';
import {showActionSheet} from '@/platform/dialogs';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {type ReportTarget, useReportActions} from '../../report/useReportActions';

/**
 * `choices` below is matched to these options by position, so both lists must keep the same order,
 * and the two indices, counted from 0, must move with them.
 */
const SHEET = {
  options: [
    strings['report-action-sheet-block-button-title'],
    strings['report-action-sheet-report-button-title'],
    strings['report-action-sheet-delete-chat-button-title'],
    strings.cancel,
  ],
  destructiveIndex: 0,
  cancelIndex: 3,
};

/**
 * `Required` makes optional fields of the target compulsory, so the deletion can count on
 * `chatId`.
 */
type ChatSettingsButtonProps = Required<ReportTarget> & {name?: string};

/** Offers to block or report the other member, or to delete the chat. */
export const ChatSettingsButton = ({name, ...target}: ChatSettingsButtonProps) => {
  const {redevuCommonPayload, onBlockSelect, onReportSelect} = useReportActions(target);
  const track = (event: RedevuEvents) => Redevu.trackEvent(event, redevuCommonPayload);

  const onDeleteSelect = () => {
    const {id: userId, chatId} = target;
    NavigationService.navigate('DeleteContactApproveModal', {name, userId, chatId});
    track(RedevuEvents.ReportMenuClickDeleteChat);
  };
  const onCancel = () => track(RedevuEvents.ReportMenuClickCancel);

  const showSheet = () => {
    const choices = [onBlockSelect, onReportSelect, onDeleteSelect];
    // Cancel has index 3, one past the three choices, so `choices[3]` is undefined and `onCancel`
    // runs. Any other index without a choice ends there too.
    showActionSheet(SHEET, index => (choices[index] ?? onCancel)());
    track(RedevuEvents.ReportMenuShown);
  };

  return <ImageButton image={images.reportIcon()} tint={appTheme.$woodSmoke} onPress={showSheet} />;
};
