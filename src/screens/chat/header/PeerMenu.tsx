import {appTheme} from '@/core/theme';
import {dialogResource} from '@/core/utilities/mediaPaths';
import {useIsWaitingListBlocked} from '@/hooks/access';
import {useCurrentUserId} from '@/hooks/member';
import {useIsAiBotFlow} from '@/hooks/tags';
import {ReportButton} from '../../report/ReportButton';
import {chatIdWith} from '../helpers/trackToRedevu';
import type {Peer} from '../useChat';
import {ChatSettingsButton} from './ChatSettingsButton';

/** The button at the header's end. An AI companion can always be reported, its chat never deleted. */
export const PeerMenu = ({user, isModal}: {user: Peer; isModal: boolean}) => {
  const ownId = useCurrentUserId();
  const isWaiting = useIsWaitingListBlocked();
  const isAiBotFlow = useIsAiBotFlow();
  const target = {
    id: user.id,
    // Unlike the dialog's key, this path begins with who reports.
    reportedContent: dialogResource(ownId, user.id),
    chatId: chatIdWith(user.id),
    parentTab: isModal ? 'FeedTab' : 'ContactsTab',
  } as const;

  if (user.isAi) {
    return <ReportButton {...target} showIcon allowBlock tint={appTheme.$black} />;
  }
  return isWaiting || isAiBotFlow ? null : <ChatSettingsButton {...target} name={user.name} />;
};
