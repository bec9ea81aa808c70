/*
 * Turns a raw server message into a tappable row with its sender, one line of preview and a
 * picture or icon. `wsMessageAdapter` converts the message first, and the sender's id then drives
 * the profile, the channel check and the chat that a tap opens. Readiness does not wait for the
 * profile, so the row fills in as the hooks deliver.
 */
import {Image as Photo} from 'expo-image';
import {Image, View} from 'react-native';
import {RedevuEvents} from '@/analytics';
import {api, type ServerMessage} from '@/api';
import {TouchableOpacity} from '@/components/buttons/TouchableOpacity';
import {UserPhoto} from '@/components/photos/UserPhoto';
import {Text} from '@/components/texts';
import {chatAvatarSize, createStyles, scaleSize} from '@/core/theme';
import {useIsOrvelChat} from '@/hooks/people';
import {NavigationService} from '@/navigation/NavigationService';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {goToChatWithSafeModeCheck} from '@/screens/chat/goToChat';
import {usePostText} from '@/screens/chats/row/useMessageText';
import {context} from '@/stores/context';
import {wsMessageAdapter} from '@/stores/messages/messageAdapters';
import {useMemberProfile} from '../useMemberProfile';
import type {ContentProps} from './contentProps';
import {contentStyles, square} from './contentStyles';
import {getMediaSource, getMessageText, isGameMove, isMediaMessage} from './messagePreview';
import {useBannerEvents} from './useBannerEvents';
import {useWhenReady} from './useWhenReady';

/** Or the list of chats, while the sender is not in it yet. */
const openChat = (id: string) => {
  // Read at the moment of the tap, so a contact that arrived after the banner appeared still
  // counts.
  const contact = context.contacts.store.getState().contacts.get(id);
  // A contact that is there but has no `user-details` also leads to the list.
  if (contact?.['user-details']) {
    goToChatWithSafeModeCheck(contact);
  } else {
    NavigationService.navigate('ContactsTab', {screen: 'Contacts'});
  }
};

/** Shows at once; the sender's name and avatar follow when they are known. */
export const UnansweredMessagePopup = ({
  notification,
  onReadyForDisplay,
  hide,
}: ContentProps & {notification: ServerMessage}) => {
  const message = wsMessageAdapter(notification, api.userId);
  // A message without a sender gives an empty id, and `open` then does nothing: the banner stays
  // and no click is tracked.
  const id = String(message.sender ?? '');
  const {name, thumbnail, isAi} = useMemberProfile(id);
  const isChannel = useIsOrvelChat().isOrvelChat(id);
  // Hooks may not be called conditionally, so a message from outside the channel passes undefined
  // instead of skipping the call.
  const postText = usePostText(isChannel ? message.channelMessageId : undefined);
  const {trackShown, trackClick} = useBannerEvents(
    RedevuEvents.InAppNewMessageShown,
    RedevuEvents.InAppNewMessageClick,
  );
  // Passing no display time leaves the banner up for the configured one.
  useWhenReady(true, () => {
    onReadyForDisplay();
    trackShown();
  });
  const open = () => {
    if (id) {
      openChat(id);
      hide();
      trackClick();
    }
  };

  // A media message ends with its photo, and a game move puts a card icon before the text; the
  // chat icon appears only when the message is neither. A media message also keeps its own preview
  // line even if a post text is known, while for others the post text wins when it is not empty.
  const isPhoto = isMediaMessage(message);
  const isGame = isGameMove(message);
  return (
    <TouchableOpacity testID="Unanswered message button" style={contentStyles.row} onPress={open}>
      {isChannel ? (
        <Image
          source={images.orvelChatAvatar()}
          resizeMode="contain"
          style={contentStyles.avatar}
        />
      ) : (
        <View testID="Unanswered message sender photo">
          <UserPhoto
            userId={id}
            basename={thumbnail}
            size={chatAvatarSize}
            placeholder="avatar"
            style={contentStyles.avatar}
          />
        </View>
      )}
      <View style={contentStyles.middle}>
        <Text allowFontScaling={false} numberOfLines={1} style={styles.name}>
          {isChannel ? strings['orvel-chat-default-name'] : name}
        </Text>
        <View style={styles.line}>
          {isGame && <Image source={images.cardGameIconInApp()} style={styles.gameIcon} />}
          <Text allowFontScaling={false} numberOfLines={1} style={contentStyles.text}>
            {(!isPhoto && postText) || getMessageText(message, isAi)}
          </Text>
        </View>
      </View>
      {isPhoto && (
        <Photo source={getMediaSource(message)} contentFit="contain" style={styles.photo} />
      )}
      {!isPhoto && !isGame && <Image source={images.chatIcon()} style={styles.chatIcon} />}
    </TouchableOpacity>
  );
};

/**
 * Stands before the photo or the chat icon, which are never drawn together.
 */
const GAP = scaleSize(12);

/**
 * The name's `minHeight` equals its line height, so the preview below does not jump when a name
 * arrives late.
 */
const styles = createStyles({
  name: {
    minHeight: scaleSize(24),
    fontFamily: '$mainTitleFontFamily',
    fontSize: scaleSize(18),
    fontWeight: '700',
    lineHeight: scaleSize(24),
    color: '$white',
  },
  line: {flexDirection: 'row', alignItems: 'center'},
  gameIcon: {...square(20), marginRight: scaleSize(6)},
  photo: {...square(40), marginLeft: GAP, borderRadius: scaleSize(8), backgroundColor: '$white2'},
  chatIcon: {...square(30), marginLeft: GAP},
});
