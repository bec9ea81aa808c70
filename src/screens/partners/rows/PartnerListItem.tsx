/*
 * Shows one person as a `PartnerRow`, joining what the partner hook and the user hook give for the
 * same id. Photo and name fall back separately, so the row still renders when either is absent.
 */
import {UserPhoto} from '@/components/photos/UserPhoto';
import {LabelText} from '@/components/texts';
import {useMyPartner} from '@/hooks/member';
import {useSelector} from '@/hooks/useSelector';
import {useUser} from '@/hooks/useUser';
import {NavigationService} from '@/navigation/NavigationService';
import {AppRoutes} from '@/navigation/routes';
import {strings} from '@/resources/strings';
import {context} from '@/stores/context';
import {formatUserFields} from '@/stores/profile/formatters';
import {PartnerRow, partnerPhoto} from './PartnerRow';

type PartnerListItemProps = {
  userId: string;
  onDeletePress?: (userIds: string[], names: string[]) => void;
  /** The profile does not open. */
  disabledProfile?: boolean;
};

/** Somebody who is linked to the member, or asks to be. */
export const PartnerListItem = ({
  userId,
  onDeletePress,
  disabledProfile = false,
}: PartnerListItemProps) => {
  const {user} = useUser(userId);
  // `user` is spread last, so its fields win; the partner entry fills in only what `user` lacks.
  const partner = {...useMyPartner(userId), ...user};
  // An id without a media entry gives undefined here, and `PartnerRow` then draws its placeholder.
  const photo = useSelector(context.users.selectors, 'userMediaSources')[userId]?.thumbnailMedia;
  const {name = '', age} = partner;
  const openProfile = () => NavigationService.navigate(AppRoutes.ViewProfileModal, {userId});
  // A row without a photo does not open the profile, even where that is allowed. Without a name it
  // shows the deleted-user text and leaves out the details.
  return (
    <PartnerRow
      onPress={disabledProfile || !photo ? undefined : openProfile}
      picture={
        photo && <UserPhoto source={photo.source} blurHash={photo.blurhash} style={partnerPhoto} />
      }
      deleteLabel={strings.formatString(strings['delete-partner-sheet-button'], name)}
      onDeletePress={onDeletePress && (() => onDeletePress([userId], [name]))}
    >
      <LabelText text={name || strings['deleted-user-placeholder']} />
      {name !== '' && (
        <LabelText
          size="small"
          type="info"
          text={formatUserFields({
            age,
            sexualOrientation: partner['sexual-orientation'],
            gender: partner.gender,
          })}
        />
      )}
    </PartnerRow>
  );
};
