import {NoticeModal, type NoticeModalProps} from '@/components/modals/NoticeModal';
import {useNavigation} from '@/hooks/navigation';

/**
 * The card of an offer. A button acts a moment after its press: when the card has been closed or
 * covered by then, nothing is bought, sent or opened.
 */
export const OfferModal = ({onPress, ...card}: NoticeModalProps & {onPress: () => void}) => {
  const navigation = useNavigation();
  return <NoticeModal {...card} onPress={() => navigation.isFocused() && onPress()} />;
};
