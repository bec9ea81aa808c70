/*
 * Shows a back button and those of copy, edit and delete that the selected message allows. In the
 * table of actions `when` names a flag of the selection, so one loop filters and draws the
 * buttons. A press runs the action on the message and then clears the selection, while back merely
 * clears it.
 */
import {View} from 'react-native';
import type {SelectedMessage} from '@/core/state';
import {createStyles, scaleSize} from '@/core/theme';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import type {ChatMessage} from '@/stores/messages/chatMessage';
import {copyMessage, deleteMessage, deselectMessage, editMessage} from '../messageActions';
import {HeaderIcon} from './HeaderIcon';
import {headerStyles} from './headerStyles';

/**
 * The order here is the order on screen. The labels are read once, when the module loads, and
 * double as React keys, so no two may be equal.
 */
const ACTIONS = [
  {when: 'isCopyAvailable', label: strings.copy, image: images.menuCopyIcon, run: copyMessage},
  {when: 'isEditAvailable', label: strings.edit, image: images.menuEditIcon, run: editMessage},
  {
    when: 'isDeleteAvailable',
    label: strings.delete,
    image: images.menuDeleteIcon,
    run: deleteMessage,
  },
] as const;

type Props = {selectedMessage: SelectedMessage<ChatMessage>};

/** Takes the header's place while a message is selected; each of its buttons ends the selection. */
export const ChatHeaderForSelectedMessage = ({selectedMessage}: Props) => (
  <View style={[headerStyles.bar, headerStyles.ruled, headerStyles.standard]}>
    <HeaderIcon
      image={images.headerBackIcon()}
      label={strings['navigation-bar-back-button-accessibility-label']}
      onPress={deselectMessage}
    />
    <View style={[headerStyles.group, styles.actions]}>
      {ACTIONS.filter(({when}) => selectedMessage[when]).map(({label, image, run}) => (
        <HeaderIcon
          key={label}
          image={image()}
          label={label}
          onPress={() => {
            // The action is handed the message first, while the selection still stands.
            run(selectedMessage.message);
            deselectMessage();
          }}
        />
      ))}
    </View>
  </View>
);

const styles = createStyles({actions: {gap: scaleSize(32)}});
