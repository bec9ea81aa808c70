/*
 * Lays out one chat as a picture, two lines of words and the marks at the right. The preview comes
 * from useMessageText, while the helpers of previewText decide which icon stands before it. The
 * component changes nothing itself: a press hands the contact to onSelect, and a screen reader's
 * delete action goes to onDelete.
 */
import {Image, View} from 'react-native';
import {TouchableWrapper} from '@/components/buttons';
import {LabelText, TitleText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {Resources} from '@/resources';
import {AIIcon} from '@/screens/chat/header/AIIcon';
import {DeliveryStatus} from '@/screens/chat/messages/delivery/DeliveryStatus';
import {useShowDeliveryStatus} from '@/screens/chat/messages/delivery/useShowDeliveryStatus';
import {type Contact, isDeleted} from '@/stores/contacts/contactsState';
import {ChatAvatar} from './ChatAvatar';
import {gameMoveOf, isLastMessageDeleted} from './previewText';
import {useMessageText} from './useMessageText';

type ChatListItemProps = {
  data: Contact;
  isChannel: boolean;
  /**
   * Gets the whole contact, since opening a chat takes more than the user id.
   */
  onSelect: (contact: Contact) => void;
  /** For those who listen to the screen and cannot swipe. */
  onDelete?: () => void;
};

/**
 * Without onDelete no accessibility action is offered either. A deleted chat is dimmed and cannot
 * be pressed, but its delete action stays.
 */
export const ChatListItem = ({data, isChannel, onSelect, onDelete}: ChatListItemProps) => {
  const {strings, images} = Resources;
  // May be missing. The name is then empty and the AI icon is left out, while the row still draws.
  const member = data['user-details'];
  const preview = useMessageText(data, isChannel);
  const {shouldShowStatusForContact} = useShowDeliveryStatus();
  // A game move as the last message brings the card icon and a stronger text type.
  const isPlaying = Boolean(gameMoveOf(data));

  // The dot shows that something is unread and not how much: a stack of 1 and a stack of 5 look
  // the same.
  return (
    <View style={[styles.frame, isDeleted(data) && styles.dimmed]}>
      <TouchableWrapper
        accessibilityRole="button"
        accessibilityActions={onDelete && [{name: 'delete', label: strings.delete}]}
        onAccessibilityAction={onDelete}
        activeOpacity={1}
        disabled={isDeleted(data)}
        style={styles.row}
        onPress={() => onSelect(data)}
      >
        <ChatAvatar member={member} isChannel={isChannel} />
        <View style={styles.words}>
          <View style={styles.line}>
            <TitleText
              text={isChannel ? strings['orvel-chat-default-name'] : member?.name}
              style={styles.name}
            />
            {member?.isAi && <AIIcon small />}
          </View>
          <View style={styles.line}>
            {isPlaying && <Image source={images.cardGameIcon()} style={styles.gameIcon} />}
            {isLastMessageDeleted(data) && (
              <Image source={images.deletedMessageIcon()} style={styles.deletedIcon} />
            )}
            <LabelText
              size="small"
              type={isPlaying ? 'default' : 'info'}
              text={preview}
              numberOfLines={1}
              style={styles.preview}
            />
          </View>
        </View>
        <View style={styles.marks}>
          {shouldShowStatusForContact(data) && <DeliveryStatus status={data.deliveryStatus} />}
          {data.stack > 0 && <View testID="unread-dot" style={styles.dot} />}
        </View>
      </TouchableWrapper>
    </View>
  );
};

/**
 * Scales both sides by the same function, so an icon keeps its shape on any screen.
 */
const square = (size: number) => ({width: scaleSize(size), height: scaleSize(size)});

/**
 * `marks` has a fixed width, so the words keep theirs when a dot or a status comes or goes. The
 * name and the preview may shrink, which makes a long text give way to the icon beside it instead
 * of pushing it out. The dot is not scaled; its radius of 5 is half of its 10.
 */
const styles = createStyles({
  frame: {borderBottomWidth: 1, borderColor: '$brandBorderColor'},
  dimmed: {opacity: 0.5},
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: scaleSize(16),
    paddingVertical: scaleSize(13.5),
  },
  words: {flex: 1, marginLeft: scaleSize(20)},
  line: {flexDirection: 'row', alignItems: 'center', gap: scaleSize(6)},
  name: {flexShrink: 1, fontSize: scaleSize(22), lineHeight: scaleSize(29)},
  preview: {flexShrink: 1},
  gameIcon: square(28),
  deletedIcon: square(23),
  marks: {
    width: scaleSize(60),
    height: scaleSize(42),
    alignSelf: 'flex-end',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: scaleSize(6),
  },
  dot: {width: 10, height: 10, borderRadius: 5, backgroundColor: '$black'},
});
