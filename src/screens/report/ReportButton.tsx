import type {StyleProp, TextStyle, ViewStyle} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {ImageButton, TextButton} from '@/components/buttons';
import {showActionSheet} from '@/platform/dialogs';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {unlessAccountHidden} from '../cardActions/unlessAccountHidden';
import {type ReportTarget, useReportActions} from './useReportActions';

type ReportButtonProps = ReportTarget & {
  allowBlock?: boolean;
  /** An icon in place of a text link. */
  showIcon?: boolean;
  tint?: string;
  /** Of the icon's button. */
  style?: StyleProp<ViewStyle>;
  title?: string;
  textContainerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

/** Offers to block or to report another member. */
export const ReportButton = ({
  allowBlock = false,
  showIcon = false,
  tint,
  style,
  title = strings.report,
  textContainerStyle,
  textStyle,
  ...target
}: ReportButtonProps) => {
  const {redevuCommonPayload, onBlockSelect, onReportSelect} = useReportActions(target);

  const showSheet = () => {
    const block = {text: strings['report-action-sheet-block-button-title'], run: onBlockSelect};
    const report = {text: strings['report-action-sheet-report-button-title'], run: onReportSelect};
    const entries = allowBlock ? [block, report] : [report];
    const cancel = () => Redevu.trackEvent(RedevuEvents.ReportMenuClickCancel, redevuCommonPayload);
    showActionSheet(
      {
        options: [...entries.map(({text}) => text), strings.cancel],
        destructiveIndex: 0,
        cancelIndex: entries.length,
      },
      index => (entries[index]?.run ?? cancel)(),
    );
    Redevu.trackEvent(RedevuEvents.ReportMenuShown, redevuCommonPayload);
  };

  const shared = {
    accessibilityLabel: 'Report button',
    tint,
    onPress: unlessAccountHidden(showSheet),
  };
  return showIcon ? (
    <ImageButton {...shared} image={images.reportIcon()} style={style} />
  ) : (
    <TextButton
      {...shared}
      title={title}
      textContainerStyle={textContainerStyle}
      textStyle={textStyle}
    />
  );
};
