import {useNavigation} from '@react-navigation/native';
import {closeScreen} from '@/components/modals/closeScreen';
import {NoticeModal, type NoticeModalProps} from '@/components/modals/NoticeModal';
import {openSystemSettings} from '@/platform/systemSettings';

/** Says why a refused permission is needed and leads to the settings where it can be granted. */
export const PermissionRequest = ({onPress, ...notice}: NoticeModalProps) => {
  const navigation = useNavigation();
  const openSettings = () => {
    const goBack = () => closeScreen(navigation);
    openSystemSettings().then(goBack, goBack);
    onPress?.();
  };
  return <NoticeModal {...notice} onPress={openSettings} />;
};
