/*
 * Lays out the input area of a chat: the hidden card, the bar with the text field and its buttons,
 * and the panel for stickers and GIFs beneath. State and actions come from `useChatInput`, whose
 * `panel` tells what is open, and `useAnimatedStyles` turns that into the moving styles. Typed
 * text goes out through `setText` and returns as `text`, so the hook owns it. One `submit` serves
 * both sending and saving an edit; only icon and label differ.
 */
import {memo} from 'react';
import {Pressable, StyleSheet, TextInput, View} from 'react-native';
import {GestureDetector} from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import {growsWithText} from '@/components/inputs/growsWithText';
import {appTheme, createStyles, scaleSize} from '@/core/theme';
import {isIOS} from '@/platform/device';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {CardGameHiddenCard} from '../cardGame/CardGameHiddenCard';
import {GameButton} from '../cardGame/GameButton';
import {chatInputPaddingVertical, inputHeight, inputMaxHeight} from '../chatLayout';
import {BottomPanel} from './BottomPanel';
import {EditMessagePanel} from './EditMessagePanel';
import {GifsList} from './gifs/GifsList';
import {IconButton} from './IconButton';
import {buttonSize, iconTop, mediaButtonRoom, sidePadding} from './inputLayout';
import {MediaOptionsTabBar} from './MediaOptionsTabBar';
import {MediaSelectionButton} from './MediaSelectionButton';
import {StickersKeyboard} from './stickers/StickersKeyboard';
import {useAnimatedStyles} from './useAnimatedStyles';
import {type ChatInputProps, useChatInput} from './useChatInput';

/** The bar at the foot of a chat, with the room for keyboard, stickers and GIFs under it. */
export const ChatInput = memo((props: ChatInputProps) => {
  // What is not picked out by name stays in `input`: the handlers for sending and the flags of the
  // game button and of a like under way.
  const {field, panel, text, edit, hasExtras, openCamera, ...input} = useChatInput(props);
  // The second argument tells whether a button stands to the right of the field. It must match the
  // conditions under which the send and game buttons are rendered below, or the animated styles
  // would reckon with the wrong layout. A single space already counts as text in both places.
  const motion = useAnimatedStyles(panel, text !== '' || input.hasGameButton);
  // While the tabs show, the field and the send button stay mounted and are only hidden from
  // screen readers, so the field keeps its ref.
  const hasTabs = panel.showMediaOptionsTabBar;
  // The same string is the accessibility label, so the field still has a name once typed text
  // hides the placeholder.
  const placeholder = strings['default-dialogs-input-form-placeholder'];

  // `hasExtras` mounts the media button, the tabs and the stickers button together and gives the
  // field its left margin; without it the panel beneath stays covered. While `panel.hasTrigger`
  // holds, a clear layer over the field turns a tap into `showKeyboard`. That layer is kept out of
  // the tab order and from screen readers, which reach the field itself. The pull-down gesture
  // wraps the bar alone, so it does not compete with the lists in the panel.
  return (
    <View testID="chat-input">
      <CardGameHiddenCard
        userId={props.userId}
        onMessageSent={input.onSentCallback}
        onClosePress={panel.close}
      />
      <GestureDetector gesture={props.pullDown} touchAction="manipulation" userSelect="auto">
        <Animated.View style={[styles.bar, motion.barStyle]}>
          {edit && (
            <EditMessagePanel
              userId={props.userId}
              messageText={edit.messageText}
              onClosePress={panel.close}
            />
          )}
          <View style={styles.line}>
            {hasExtras && (
              <MediaSelectionButton
                animatedStyle={motion.cameraButtonStyle}
                isAIUser={props.isAIUser}
                onSelfiePress={() => openCamera({front: true})}
                onCameraPress={() => openCamera({front: false})}
                onGalleryPress={() => openCamera({front: false, shouldOpenGallery: true})}
              />
            )}
            <Animated.View
              style={[
                styles.container,
                hasExtras && styles.besideMedia,
                motion.inputContainerStyle,
              ]}
            >
              <Animated.View aria-hidden={hasTabs} style={[styles.frame, motion.inputStyle]}>
                <TextInput
                  ref={field}
                  multiline
                  value={text}
                  accessibilityLabel={placeholder}
                  placeholder={placeholder}
                  placeholderTextColor={appTheme.$newTextInputPlaceholderColor}
                  selectionColor={isIOS ? appTheme.$woodSmoke : undefined}
                  allowFontScaling={false}
                  style={[styles.field, growsWithText]}
                  onChangeText={input.setText}
                  onFocus={panel.onFieldFocus}
                />
                {panel.hasTrigger && (
                  <Pressable
                    accessible={false}
                    tabIndex={-1}
                    testID="chat-input-trigger"
                    style={StyleSheet.absoluteFill}
                    onPress={panel.showKeyboard}
                  />
                )}
              </Animated.View>
              {hasExtras && (
                <>
                  <MediaOptionsTabBar
                    style={motion.mediaOptionsStyle}
                    activeTabStyle={motion.activeTabStyle}
                    isVisible={hasTabs}
                    onGifPress={panel.showGifs}
                    onKeyboardPress={panel.backToKeyboard}
                  />
                  <Animated.View style={[styles.stickersButton, motion.stickersButtonStyle]}>
                    <IconButton
                      icon={images.stickersIcon()}
                      label="Stickers"
                      onPress={input.showStickers}
                    />
                  </Animated.View>
                </>
              )}
            </Animated.View>
            {input.hasGameButton && <GameButton onPress={input.pressGameButton} />}
            {text !== '' && (
              <Animated.View aria-hidden={hasTabs} style={[styles.send, motion.sendButtonStyle]}>
                <IconButton
                  icon={edit ? images.sendMessageEditedIcon() : images.sendMessageIcon()}
                  label={edit ? 'Save' : 'Send'}
                  iconStyle={[styles.sendIcon, input.isLiking && styles.waiting]}
                  onPress={input.submit}
                />
              </Animated.View>
            )}
          </View>
        </Animated.View>
      </GestureDetector>
      <BottomPanel
        style={motion.stickersKeyboardStyle}
        openHeight={motion.openHeight}
        isCovered={panel.stickersPlaceholderVisible || !hasExtras}
      >
        {panel.tab === 'stickers' ? (
          <StickersKeyboard onStickerPress={input.sendSticker} />
        ) : (
          <GifsList
            gifSearchBarFocused={panel.gifSearchBarFocused}
            onGifSelected={input.sendGif}
            onSearchBarFocus={panel.enterGifSearch}
            onSearchBarBlur={panel.leaveGifSearch}
          />
        )}
      </BottomPanel>
    </View>
  );
});

/**
 * The field grows with its text from `inputHeight` to `inputMaxHeight`. Its wider right padding,
 * 36 against 16 on the left, keeps text from running under the stickers button, which is placed
 * absolutely over it. `alignSelf` holds the send button at the foot of the line as the field
 * grows. The zero outline removes the ring a browser draws round a focused field. `waiting` merely
 * dims the icon; the button still takes presses, so repeated ones reach `submit`.
 */
const styles = createStyles({
  bar: {
    paddingTop: chatInputPaddingVertical,
    paddingHorizontal: sidePadding,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: '$newTextInputBorderColor',
    backgroundColor: '$white',
  },
  line: {flexDirection: 'row'},
  container: {flex: 1, minHeight: inputHeight},
  besideMedia: {marginLeft: mediaButtonRoom},
  frame: {flexShrink: 1, overflow: 'hidden'},
  field: {
    minHeight: inputHeight,
    maxHeight: inputMaxHeight,
    paddingTop: scaleSize(11),
    paddingRight: scaleSize(36),
    paddingBottom: scaleSize(7),
    paddingLeft: scaleSize(16),
    borderRadius: scaleSize(16),
    outlineStyle: 'solid',
    outlineWidth: 0,
    backgroundColor: '$wildSand',
    fontFamily: '$brandFontFamily',
    fontSize: scaleSize(14),
    lineHeight: scaleSize(21),
    textAlignVertical: 'top',
    color: '$inputTextColor',
  },
  stickersButton: {position: 'absolute', top: iconTop},
  send: {alignSelf: 'flex-end', marginLeft: sidePadding},
  sendIcon: {width: buttonSize, height: buttonSize},
  waiting: {opacity: 0.4},
});
