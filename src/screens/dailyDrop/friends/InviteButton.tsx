/*
 * A button that runs the caller's `onPress` and then shares the invitation link, showing itself as
 * loading meanwhile.
 */
import {Button} from '@/components/buttons';
import {createStyles, scaleSize} from '@/core/theme';
import {useAction} from '@/hooks/useAction';
import {shareInviteStudentLink} from '@/navigation/links/shareInviteStudentLink';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';

type InviteButtonProps = {
  /** In place of "Invite Friends". */
  title?: string;
  /**
   * Shown unless set to false, and hidden while sharing runs.
   */
  hasIcon?: boolean;
  onPress?: () => void;
  /** The share sheet has closed. */
  onShared?: () => void;
};

/** Shares the link that invites a fellow student. */
export const InviteButton = ({title, hasIcon = true, onPress, onShared}: InviteButtonProps) => {
  // `onPress` comes first, before sharing starts. The share call is returned so that `isRunning`
  // can follow it, and `onShared` is passed on to it.
  const {run, isRunning} = useAction(() => {
    onPress?.();
    return shareInviteStudentLink(onShared);
  });
  return (
    <Button
      title={title ?? strings['invite-friends-invite-button']}
      icon={hasIcon && !isRunning ? images.inviteIcon() : undefined}
      iconPosition="nearText"
      iconStyle={styles.icon}
      loading={isRunning}
      onPress={() => run()}
    />
  );
};

const styles = createStyles({icon: {marginRight: scaleSize(8)}});
