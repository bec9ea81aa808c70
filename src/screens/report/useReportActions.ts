import {Redevu, RedevuEvents} from '@/analytics';
import {Blocking} from '@/components/alerts';
import {NavigationService} from '@/navigation/NavigationService';
import type {HomeTabsRoutes} from '@/navigation/routes';
import {isAndroid} from '@/platform/device';
import {showActionSheet} from '@/platform/dialogs';
import {strings} from '@/resources/strings';
import {startBlockingFlow} from './blockingFlow';
import {reasonsMapper} from './reasonsMapper';
import {reportPayload} from './reportPayload';

export type ReportTarget = {
  /** The other member. */
  id: string;
  /** The path of the profile, the photo or the dialog. */
  reportedContent?: string;
  /** Where a report or a block returns to; the feed without it. */
  parentTab?: HomeTabsRoutes;
  /** The dialog's key, when the control belongs to a chat. */
  chatId?: string;
};

/** What the entries "Block" and "Report" of a sheet begin. A report blocks, too. */
export const useReportActions = ({id, reportedContent, parentTab, chatId}: ReportTarget) => {
  const payload = reportPayload(id, chatId);

  const onBlockSelect = () => {
    startBlockingFlow({
      kind: Blocking.Block,
      payload,
      parentTab,
      send: async service => {
        await service.blockUser(id);
        return Blocking.Block;
      },
    });
    Redevu.trackEvent(RedevuEvents.ReportMenuClickBlock, payload);
  };

  const report = (reason: string, review?: string) =>
    startBlockingFlow({
      kind: Blocking.Report,
      payload,
      parentTab,
      send: async (service, memberId) => {
        // Here "user-id" is who reports; in the report itself it is who is reported.
        Redevu.trackEvent(RedevuEvents.ReportUserReason, {
          'user-id': memberId,
          'target-id': id,
          reason,
          reportReview: review,
        });
        const hasArrived = await service.reportAndBlockUser(id, reportedContent, review);
        return hasArrived ? Blocking.Report : Blocking.Block;
      },
    });

  const onReason = (reason: string | undefined) => {
    if (!reason) {
      Redevu.trackEvent(RedevuEvents.ReportOptionsPopupClickCancel, payload);
      return;
    }
    if (isAndroid) {
      const sendReport = (review?: string) => report(reason, review);
      NavigationService.navigate('ReportReview', {userId: id, chatId, sendReport});
    } else {
      report(reason);
    }
    const option = reasonsMapper[reason] ?? reason;
    Redevu.trackEvent(RedevuEvents.ReportOptionsPopupClickOption, {...payload, option});
  };

  const onReportSelect = () => {
    const reasons =
      strings[isAndroid ? 'report-action-sheet-reasons-android' : 'report-action-sheet-reasons'];
    showActionSheet({options: [...reasons, strings.cancel], cancelIndex: reasons.length}, index =>
      onReason(reasons[index]),
    );
    Redevu.trackEvent(RedevuEvents.ReportMenuClickReport, payload);
  };

  return {redevuCommonPayload: payload, onBlockSelect, onReportSelect};
};
