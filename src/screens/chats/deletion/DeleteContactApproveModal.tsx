/*
 * Asks for confirmation and then deletes a chat together with its messages. The route brings the
 * name and both ids; the ids go along with each of the three analytics events, for showing,
 * closing and confirming. Confirming starts the deletion, moves to the contacts tab and tracks the
 * choice, while cancelling merely closes the modal.
 */
import {useEffect} from 'react';
import {Redevu, RedevuEvents} from '@/analytics';
import {Button} from '@/components/buttons';
import {closeScreen} from '@/components/modals/closeScreen';
import {ModalScreenContainer} from '@/components/modals/ModalScreenContainer';
import {buttonWidth} from '@/components/modals/modalScreenStyles';
import {LabelText, TitleText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {NavigationService} from '@/navigation/NavigationService';
import type {ScreenProps} from '@/navigation/types';
import {strings} from '@/resources/strings';
import {formatString} from '@/resources/strings/formatString';
import {deleteChat} from './deleteChat';

const track = (event: RedevuEvents, chatId: string, userId: string) =>
  Redevu.trackEvent(event, {chat_id: chatId, recipient_id: userId});

/** Asks before an open chat is deleted for both members. */
export const DeleteContactApproveModal = ({
  route,
  navigation,
}: ScreenProps<'DeleteContactApproveModal'>) => {
  const {name, userId, chatId} = route.params;

  // Tracks the showing once for a chat, and again only if the modal is given other ids.
  useEffect(() => track(RedevuEvents.PopupDeleteChatShowPage, chatId, userId), [chatId, userId]);

  // Handed both to the container and to the cancel button, so either way out is tracked as a
  // closing.
  const trackClose = () => track(RedevuEvents.PopupDeleteChatClickClose, chatId, userId);
  const confirm = () => {
    // The button can still be pressed while the modal closes.
    if (navigation.isFocused()) {
      // Not awaited: the deletion goes on after the modal has gone. deleteChat deals with a
      // refusal itself, by restoring the row and showing an alert, so nothing here has to wait for
      // the answer.
      deleteChat(userId, {withMessages: true});
      // Takes the focus from the modal, after which another press stops at the check above.
      NavigationService.navigate('ContactsTab', {screen: 'Contacts'});
      track(RedevuEvents.PopupDeleteChatClickNext, chatId, userId);
    }
  };

  return (
    <ModalScreenContainer onClose={trackClose}>
      <TitleText text={strings['delete-contact-approve-modal-title']} style={styles.title} />
      <LabelText
        text={formatString(strings['delete-contact-approve-modal-subtitle'], name || 'Them')}
        style={styles.text}
      />
      <Button
        type="stroke"
        title={strings.cancel}
        style={[styles.button, styles.cancel]}
        onPress={() => closeScreen(navigation, trackClose)}
      />
      <Button
        title={strings['delete-contact-approve-modal-button']}
        style={styles.button}
        onPress={confirm}
      />
    </ModalScreenContainer>
  );
};

/**
 * The margins of `cancel` also make the gap between the two buttons. It stands after `button` in
 * the style list, so its values would win over shared ones.
 */
const styles = createStyles({
  title: {
    marginBottom: scaleSize(16),
    textAlign: 'center',
    fontSize: scaleSize(26),
    lineHeight: scaleSize(27),
  },
  text: {textAlign: 'center'},
  button: {width: buttonWidth},
  cancel: {
    marginTop: scaleSize(24),
    marginBottom: scaleSize(16),
    backgroundColor: '$frenchLilacLight',
  },
});
