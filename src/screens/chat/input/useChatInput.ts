import {useEffect, useLayoutEffect, useRef} from 'react';
import type {GestureType} from 'react-native-gesture-handler';
import {RedevuEvents} from '@/analytics';
import {MessageType} from '@/api/adapters';
import {editMessageState} from '@/core/state';
import {useIsFreeFlashExperiment} from '@/hooks/member';
import {useNavigation} from '@/hooks/navigation';
import {useAction} from '@/hooks/useAction';
import {useEffectEvent} from '@/hooks/useEffectEvent';
import {useLatest} from '@/hooks/useLatest';
import {NavigationService} from '@/navigation/NavigationService';
import type {RouteParams} from '@/navigation/routeParams';
import {unlessAccountHidden} from '@/screens/cardActions/unlessAccountHidden';
import {checkCameraPermission} from '@/services/mediaPicker/cameraPermissions';
import {context} from '@/stores/context';
import type {ChatMessage} from '@/stores/messages/chatMessage';
import {useGameButton} from '../cardGame/useGameButton';
import {trackToRedevu} from '../helpers/trackToRedevu';
import {likeBeforeWriting} from '../send/likeBeforeWriting';
import {useLastMessageHandler} from '../send/useLastMessageHandler';
import {useSendMessageActions} from '../send/useSendMessageActions';
import type {Gif} from './gifs/fetchGifs';
import {trackEdit} from './trackEdit';
import {useDraft} from './useDraft';
import {holdsMessage, useEditedMessage} from './useEditedMessage';
import {usePanel} from './usePanel';

export type ChatInputProps = {
  userId: string;
  name?: string;
  isAIUser?: boolean;
  safeModeEnabled: boolean;
  isFlashMessage?: boolean;
  isLastFreeMessage?: boolean;
  /** Known to hold no message; a chat whose first page has not come is not empty. */
  isEmptyChat: boolean;
  /** Each change closes the keyboard and the panel. */
  triggerTap: number;
  /** Closes them too. It lies on the bar alone: on the panel it would beat the lists' scrolling. */
  pullDown: GestureType;
  onMessageSent: () => void;
  onFocus: () => void;
  onBlur: () => void;
};

type CameraChoice = Pick<RouteParams['SelfieCamera'], 'front' | 'shouldOpenGallery'>;

const DOUBLE_TAP = 300;

/** What the input holds, and what its presses do. */
export const useChatInput = (props: ChatInputProps) => {
  const {userId, name, isAIUser, isLastFreeMessage, safeModeEnabled, isFlashMessage} = props;
  const {isEmptyChat, triggerTap, onMessageSent, onFocus, onBlur} = props;
  const navigation = useNavigation();
  const chat = {userId, name, isAIUser, isLastFreeMessage};
  const send = useSendMessageActions(chat);
  const edit = useEditedMessage(userId);
  const isFirstMessage = useIsFreeFlashExperiment() && isEmptyChat;
  const hasExtras = !edit && !isFirstMessage;
  const {text, setText, getText, getReturnedTags, removeSent, takeBack} = useDraft(Boolean(edit));
  const {field, panel} = usePanel({hasExtras, triggerTap, onFocus, onBlur});
  const returnedPictures = useRef<ChatMessage[]>([]);
  useLastMessageHandler({
    userId,
    name,
    isAIUser,
    onReturned: message => {
      if (message.type === MessageType.Text) {
        takeBack(message);
      } else {
        returnedPictures.current.push(message);
      }
    },
  });
  /** A sticker or GIF that came back and is chosen again goes out under its former tag. */
  const takeReturnedTags = (chosen: string) => {
    const isChosen = ({content}: ChatMessage) => content === chosen;
    const tags = returnedPictures.current.filter(isChosen).map(({tag}) => tag);
    returnedPictures.current = returnedPictures.current.filter(message => !isChosen(message));
    return tags;
  };

  const dropEditedText = useEffectEvent(() => {
    if (!navigation.isFocused()) {
      setText('');
    }
  });
  // Another chat has ended the edit. Its wording goes before returned texts come into the field.
  useLayoutEffect(() => {
    if (!edit) {
      dropEditedText();
    }
  }, [edit]);

  const beginEdit = useEffectEvent((messageText: string) => {
    setText(messageText);
    panel.showKeyboard();
  });
  useEffect(() => {
    if (edit) {
      beginEdit(edit.messageText);
    }
  }, [edit]);

  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  const onSentCallback = () => {
    panel.leaveGifSearch();
    onMessageSent();
  };
  const delivery = {safeModeEnabled, isFlashMessage, onSentCallback};

  const sendText = (sent: string, returned: string[]) =>
    send.sendText({
      ...delivery,
      text: sent,
      returned,
      onSentCallback: () => {
        removeSent(sent, returned);
        onSentCallback();
      },
    });

  const {run: likeAndSend, isRunning: isLiking} = useAction(
    async (sent: string, returned: string[]) => {
      if (await likeBeforeWriting(userId)) {
        sendText(sent, returned);
      }
    },
  );

  const saveEdit = (messageTag: string, content: string) => {
    send.editMessage({
      userId,
      messageTag,
      content,
      safeModeEnabled,
      onSentCallback: () => {
        setText('');
        editMessageState.setState(undefined);
      },
      onFailedCallback: () => {
        if (!isOpen.current || getText() || editMessageState.state) {
          return;
        }
        if (holdsMessage(userId, messageTag)) {
          editMessageState.setState({messageTag, messageText: content});
        } else {
          setText(content);
        }
      },
    });
    trackEdit(RedevuEvents.ChatMessageEditClickNext, userId);
  };

  const submittedAt = useRef(-Infinity);
  const submit = () => {
    const typed = getText();
    submittedAt.current = performance.now();
    panel.keepKeyboard();
    if (!typed || isLiking) {
      return;
    }
    if (edit) {
      saveEdit(edit.messageTag, typed);
    } else if (isFirstMessage && typed.trim() && !context.myLikes.selectors.myLikes[userId]) {
      unlessAccountHidden(() => likeAndSend(typed, getReturnedTags()), isAIUser)();
    } else {
      sendText(typed, getReturnedTags());
    }
  };

  const showStickers = () => {
    // With the field emptied, this button stands where the send button was.
    if (performance.now() - submittedAt.current < DOUBLE_TAP) {
      panel.keepKeyboard();
      return;
    }
    if (!panel.showMediaOptionsTabBar) {
      trackToRedevu({event: RedevuEvents.ChatStickerClicked, userId});
    }
    panel.showStickers();
  };

  const gameButton = useGameButton(userId, onSentCallback);
  const pressGameButton = () => {
    // It stands there too, and tells of a press only when no second one has followed.
    if (performance.now() - submittedAt.current >= 2 * DOUBLE_TAP) {
      unlessAccountHidden(() => {
        panel.close();
        gameButton.press();
      })();
    }
  };

  // The other member may become known only while the sheet or the phone's question shows.
  const cameraParams = useLatest({...chat, selfieOnlyMode: false, safeModeEnabled, onSentCallback});
  const openCamera = (choice: CameraChoice) =>
    checkCameraPermission(
      () =>
        isOpen.current &&
        NavigationService.navigate('SelfieCamera', {...cameraParams.current, ...choice}),
      () => trackToRedevu({event: RedevuEvents.ChatAllowCamPopupShown, userId}),
      () => trackToRedevu({event: RedevuEvents.ChatAllowCamClickNext, userId}),
    );

  return {
    field,
    panel,
    text,
    setText,
    edit,
    hasExtras,
    isLiking,
    hasGameButton: gameButton.isOffered && hasExtras && !text && !panel.showMediaOptionsTabBar,
    pressGameButton,
    onSentCallback,
    submit,
    openCamera,
    showStickers,
    sendSticker: (sticker: string) =>
      send.sendSticker({...delivery, sticker, returned: takeReturnedTags(sticker)}),
    sendGif: ({url = '', title, aspectRatio}: Gif) => {
      const gifUrl = url.replace(/\?.*/, '');
      const returned = takeReturnedTags(gifUrl);
      send.sendGif({...delivery, gifUrl, gifTitle: title, aspectRatio, returned});
    },
  };
};
