/*
 * Lays out one conversation: header, log, input, game sheets and, in a new chat without a match,
 * an opening animation. useChat supplies the state that the other hooks and the children read. The
 * screen itself holds the list ref, the input focus and two flags, and these link the parts: a
 * modal's callback triggers the animation, and a sent message scrolls the log and can hide the
 * safe mode reminder. A tap on the log closes the keyboard and drops the message selection.
 */
import {useEffect, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {UserTagType} from '@/api/enumerations';
import {GradientBackground} from '@/components/GradientBackground';
import type {ListHandle} from '@/components/list';
import {logFailure} from '@/core/guard';
import {Persistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {
  createStyles,
  deviceHeight,
  scaleSize,
  scaleSizeByHeight,
  statusBarHeight,
} from '@/core/theme';
import {useIsAIUserDisabled} from '@/hooks/tags';
import type {ScreenProps} from '@/navigation/types';
import {isAndroid} from '@/platform/device';
import {context} from '@/stores/context';
import {CardGameSheets} from './cardGame/sheets/CardGameSheets';
import {ChatHeader} from './header/ChatHeader';
import {ChatInput} from './input/ChatInput';
import {ChatLog} from './log/ChatLog';
import {deselectMessage} from './messageActions';
import {NewChatAnimation} from './messages/NewChatAnimation';
import {
  useAIUserDescriptionModal,
  useFlashMessageModal,
  useSelfieVerifiedModal,
} from './modals/useFirstTimeModals';
import {useExplicitContentHandler} from './safeMode/useExplicitContentHandler';
import {useVideoTryPrompt} from './safeMode/useVideoTryPrompt';
import {useBackgroundTasks} from './useBackgroundTasks';
import {useChat} from './useChat';
import {useInputFocus} from './useInputFocus';

/** The next flash message is written without an explanation first. */
const rememberFlashMessage = () =>
  Persistence.shared(PersistenceScopes.FlashMessages)
    .storeAsync(PersistenceKeys.FlashMessageModalDisplayedForUser, true)
    .catch(logFailure('Remembering a flash message'));

export const ChatScreen = ({route}: ScreenProps<'Chat'>) => {
  const {id, isModal = false, isFlashMessage = false, isFromPush, onMessageSent} = route.params;
  const chat = useChat(id, route.params.user);
  const {user, isAIUser, isOrvelChat, isNewChat, isEmptyChat, safeModeEnabled, safeModeType} = chat;
  const input = useInputFocus();
  const list = useRef<ListHandle<string>>(null);
  const [triggerAnimation, setTriggerAnimation] = useState(false);
  // Written from two sides: afterSend sets it, and useExplicitContentHandler is given the setter.
  // ChatLog reads it.
  const [hideSafeModeReminder, setHideSafeModeReminder] = useState(false);
  const isAIDisabled = useIsAIUserDisabled();

  useVideoTryPrompt({userId: id, name: user.name, isFromPush, safeModeEnabled, safeModeType});
  useBackgroundTasks({
    userId: id,
    isAIUser,
    isOrvelChatUser: isOrvelChat,
    shouldMakeSafeModeRequest: route.params.shouldMakeSafeModeRequest,
  });
  // This callback is the one place that sets triggerAnimation, so NewChatAnimation gets its
  // trigger through this modal.
  useFlashMessageModal(user, isNewChat && chat.isReceivedFlashMessage, () =>
    setTriggerAnimation(true),
  );
  useAIUserDescriptionModal(user, isNewChat);
  useSelfieVerifiedModal(user, chat);
  useExplicitContentHandler({userId: id, name: user.name, safeModeType, setHideSafeModeReminder});

  // Undefined in ordinary chats, which keeps the effect below idle there. The first id is taken as
  // the newest: when [9, 8] becomes [10, 9, 8], the dependency goes from 9 to 10 and the list
  // scrolls, while older ids added at the end change nothing.
  const newestPost = isOrvelChat ? chat.messagesIds[0] : undefined;
  useEffect(() => {
    if (newestPost) {
      list.current?.goToStart();
    }
  }, [newestPost]);

  const afterSend = () => {
    // The reminder is left as it is in a new chat where likedMe is set. With isNewChat true and
    // likedMe false the condition holds, and sending hides it.
    if (!(isNewChat && chat.likedMe)) {
      setHideSafeModeReminder(true);
    }
    list.current?.goToStart();
    // This is the flag of the route, not the narrower one that ChatInput gets, so a later message
    // of the same visit stores the value again. That does no harm, as it is true each time.
    if (isFlashMessage) {
      rememberFlashMessage();
    }
    if (isAIUser && isAIDisabled) {
      context.user.tags.actions.deleteUserTag(UserTagType.AIDisabled);
    }
    onMessageSent?.();
  };

  const onLogTap = () => {
    input.triggerKeyboardClose();
    deselectMessage();
  };

  const hasMatchLook = isNewChat && isEmptyChat && chat.likedMe && chat.isMatch;
  // Either a style or a falsy value. A style here also removes the gradient from the tree below,
  // so a further plain look has to be chosen in this expression and not just added to the style
  // list.
  const plainBackground = isOrvelChat ? styles.channel : hasMatchLook && styles.match;
  return (
    <View testID={`chat-${id}`} style={[styles.screen, isModal && styles.sheet, plainBackground]}>
      {!plainBackground && <GradientBackground style={StyleSheet.absoluteFill} />}
      <ChatHeader
        user={user}
        safeModeEnabled={safeModeEnabled}
        safeModeType={safeModeType}
        isOrvelChat={isOrvelChat}
        hasChatWithUser={chat.messagesIds.length > 0}
        isNewChat={isNewChat}
        isModal={isModal}
        hasMatchLook={hasMatchLook}
      />
      <ChatLog
        ref={list}
        chat={chat}
        isModal={isModal}
        inputFocused={input.inputFocused}
        hideSafeModeReminder={hideSafeModeReminder}
        onTap={onLogTap}
      />
      {!isOrvelChat && (
        <ChatInput
          userId={id}
          isAIUser={isAIUser}
          name={user.name}
          safeModeEnabled={safeModeEnabled}
          isFlashMessage={isFlashMessage && isEmptyChat}
          isLastFreeMessage={chat.isLastFreeMessage}
          isEmptyChat={isEmptyChat}
          triggerTap={input.triggerTap}
          pullDown={input.pullDown}
          onMessageSent={afterSend}
          onFocus={input.onFocus}
          onBlur={input.onBlur}
        />
      )}
      <CardGameSheets userId={id} name={user.name} />
      {isNewChat && !chat.isMatch && (
        <NewChatAnimation
          isFlashMessage={chat.isReceivedFlashMessage}
          triggerAnimation={triggerAnimation}
        />
      )}
    </View>
  );
};

/**
 * The auto margin pushes the sheet to the bottom, and maxHeight leaves a gap above it. With a
 * device height of 800 and a scaled gap of 60 the sheet gets at most 740, or 764 on Android with a
 * status bar of 24.
 */
const styles = createStyles({
  screen: {flex: 1},
  sheet: {
    marginTop: 'auto',
    maxHeight: deviceHeight - scaleSizeByHeight(60) + (isAndroid ? statusBarHeight : 0),
    borderTopLeftRadius: scaleSize(20),
    borderTopRightRadius: scaleSize(20),
    overflow: 'hidden',
  },
  channel: {backgroundColor: '$frenchLilacLight'},
  match: {backgroundColor: '$perfume'},
});
