/*
 * Builds the bar above a chat, with the way back and the other member at the start, and the AI
 * badge, safe mode shield and menu at the end. A message selected in this chat replaces the whole
 * bar with its actions. Otherwise the flags passed in choose between the compact look of a new
 * chat, the standard one and the sheet of a modal. Back, member and badge navigate from here,
 * while the shield and the menu hand their presses on.
 */
import {memo} from 'react';
import {StyleSheet, View} from 'react-native';
import {appTheme, createStyles, deviceWidth, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {useNavigation} from '@/hooks/navigation';
import {useIsAiBotFlow} from '@/hooks/tags';
import {NavigationService} from '@/navigation/NavigationService';
import {LinearGradient} from '@/platform/linearGradient';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {peerOf, useSelectedMessage} from '../messageActions';
import {explainSafeMode} from '../safeMode/explainSafeMode';
import type {SafeModeType} from '../safeMode/useSafeModeState';
import type {Peer} from '../useChat';
import {AIIcon} from './AIIcon';
import {ChatHeaderForSelectedMessage} from './ChatHeaderForSelectedMessage';
import {HeaderIcon} from './HeaderIcon';
import {headerStyles} from './headerStyles';
import {PeerMenu} from './PeerMenu';
import {PeerRow} from './PeerRow';

type ChatHeaderProps = {
  user: Peer;
  safeModeEnabled: boolean;
  safeModeType: SafeModeType;
  isOrvelChat: boolean;
  /**
   * Steers where back leads from an AI companion's chat, and is passed on to the profile.
   */
  hasChatWithUser: boolean;
  /**
   * Makes the bar compact outside a modal, and hides the AI badge inside one too.
   */
  isNewChat: boolean;
  /**
   * A modal has a handle in place of the back button, and its member row cannot be pressed.
   */
  isModal: boolean;
  /**
   * Matters only to the compact bar, where it colours the fade.
   */
  hasMatchLook: boolean;
};

/** What scrolls up under the buttons of a new chat fades out below them. */
const Fade = ({colour}: {colour: string}) => (
  <LinearGradient
    colors={[colour, colour, `${colour}00`]}
    locations={[0, 0.8, 1]}
    style={StyleSheet.absoluteFill}
  />
);

/**
 * `memo` skips a render while all props are identical, so a changed member shows only if `user` is
 * a new object. The hooks below can still cause a render by themselves.
 */
export const ChatHeader = memo((props: ChatHeaderProps) => {
  const {user, safeModeEnabled, isOrvelChat, hasChatWithUser, isNewChat, isModal} = props;
  const {id: userId, name, isAi, lastOnline} = user;
  const navigation = useNavigation();
  const isAiBotFlow = useIsAiBotFlow();
  const selected = useSelectedMessage();

  // The selected message may belong to another chat, hence the comparison. This return has to stay
  // below the hooks, which React needs in the same order on each render.
  if (selected && peerOf(selected.message) === userId) {
    return <ChatHeaderForSelectedMessage selectedMessage={selected} />;
  }

  const goBack = () => {
    // A second tap may arrive when the first has already moved to another screen; without this
    // check it would navigate once more.
    if (!navigation.isFocused()) {
      return;
    }
    // The bot flow is checked first, so it decides even for an AI companion with an existing chat.
    if (isAiBotFlow) {
      NavigationService.navigate('JoinOurCommunity');
    } else if (isAi && hasChatWithUser) {
      // An existing AI chat leads to the contacts, whatever screen it was opened from.
      NavigationService.navigate('ContactsTab', {screen: 'Contacts'});
    } else {
      navigation.goBack();
    }
  };

  const openProfile = () =>
    NavigationService.navigate('ViewProfileModal', {
      userId,
      parentTab: 'ContactsTab',
      lastOnline,
      hasChatWithUser,
      sourceFrom: 'chat',
    });

  // The log of a new chat introduces the member itself.
  const isCompact = isNewChat && !isModal;
  // The sheet has padding at its top, where the handle lies, instead of the fixed height and white
  // background of the standard look.
  const look = isModal ? styles.sheet : headerStyles.standard;
  return (
    <View
      testID="chat-header"
      style={[
        headerStyles.bar,
        !isCompact && [headerStyles.ruled, look],
        isOrvelChat && styles.channel,
      ]}
    >
      {isCompact && <Fade colour={props.hasMatchLook ? appTheme.$perfume : '#ffffff'} />}
      {isModal && <View style={styles.handle} />}
      <View style={[headerStyles.group, styles.left]}>
        {!isModal && (
          <HeaderIcon
            image={images.headerBackIcon()}
            label={strings['navigation-bar-back-button-accessibility-label']}
            style={styles.back}
            onPress={goBack}
          />
        )}
        {!isCompact && (
          <PeerRow
            user={user}
            isOrvelChat={isOrvelChat}
            isNarrow={isAi || safeModeEnabled}
            onPress={isOrvelChat || isModal ? undefined : openProfile}
          />
        )}
      </View>
      <View style={headerStyles.group}>
        {isAi && !isNewChat && (
          <AIIcon onPress={() => NavigationService.navigate('AIUserDescriptionModal', {name})} />
        )}
        {safeModeEnabled && (
          <HeaderIcon
            image={images.safeModeIcon()}
            label="Safe mode"
            style={styles.shield}
            onPress={() => explainSafeMode(props.safeModeType, userId, name)}
          />
        )}
        {!isOrvelChat && <PeerMenu user={user} isModal={isModal} />}
      </View>
    </View>
  );
});

/**
 * Kept as a number because the handle is centred with it: on a screen 390 wide, `left` is (390 -
 * 42) / 2 = 174.
 */
const HANDLE_WIDTH = 42;

/**
 * `left` may shrink, so a long name gives way to the icons at the other end instead of pushing
 * them out.
 */
const styles = createStyles({
  sheet: {paddingTop: scaleSizeByHeight(44)},
  channel: {backgroundColor: '$frenchLilacLight'},
  handle: {
    position: 'absolute',
    top: scaleSize(8),
    left: (deviceWidth - HANDLE_WIDTH) / 2,
    width: HANDLE_WIDTH,
    height: 4,
    borderRadius: 2,
    backgroundColor: '$black2',
  },
  left: {flexShrink: 1},
  back: {marginRight: scaleSize(16)},
  shield: {marginRight: scaleSize(6)},
});
