import {Button} from '@/components/buttons';
import {createStyles, scaleSize} from '@/core/theme';
import {useAction} from '@/hooks/useAction';
import {shareInviteStudentLink} from '@/navigation/links/shareInviteStudentLink';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';

type InviteButtonProps = {
  /** In place of "Invite Friends" and its picture. */
  title?: string;
  onPress?: () => void;
  /** The share sheet has closed. */
  onShared?: () => void;
};

/** Shares the link that invites a fellow student. */
export const InviteButton = ({title, onPress, onShared}: InviteButtonProps) => {
  const {run, isRunning} = useAction(() => {
    onPress?.();
    return shareInviteStudentLink(onShared);
  });
  return (
    <Button
      title={title ?? strings['invite-friends-invite-button']}
      icon={title || isRunning ? undefined : images.inviteIcon()}
      iconPosition="nearText"
      iconStyle={styles.icon}
      loading={isRunning}
      onPress={() => run()}
    />
  );
};

const styles = createStyles({icon: {marginRight: scaleSize(8)}});
