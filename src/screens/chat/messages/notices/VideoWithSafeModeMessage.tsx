/*
 * Shows a notice in the place of a video, with the words for safe mode as a link inside the
 * sentence. The safe mode state between the two members decides whether the link works and which
 * modal it opens. Once safe mode is off the link is dead, and the newest message gets a footer
 * that says so.
 */
import {memo} from 'react';
import {api} from '@/api';
import {LabelText, Text} from '@/components/texts';
import {ignoreFailure} from '@/core/guard';
import {createStyles, scaleSize} from '@/core/theme';
import {useCurrentUserId} from '@/hooks/member';
import {NavigationService} from '@/navigation/NavigationService';
import {strings} from '@/resources/strings';
import {peerOf} from '../../messageActions';
import {SafeModeType, useSafeModeState} from '../../safeMode/useSafeModeState';
import {MessageMenu} from '../MessageMenu';
import type {MessageViewProps} from '../messageViewProps';
import {WithTime} from '../WithTime';
import {Notice} from './Notice';

/**
 * Holds the link on one line with the words next to it, where an ordinary space could break.
 */
const NO_BREAK = '\u00a0';

/** Stands for a video that safe mode has stopped. */
export const VideoWithSafeModeMessage = memo((props: MessageViewProps) => {
  const {message, name = '', isLastMessage} = props;
  const ownId = useCurrentUserId();
  const userId = peerOf(message);
  const {safeModeEnabled, safeModeType} = useSafeModeState({userId});
  // `as const` keeps the two possible keys as literal types, so the names built from it below are
  // checked against `strings`.
  const key = `video-with-safe-mode-${message.outgoing ? 'outgoing' : 'incoming'}` as const;

  // Handed to the modal as its success callback and not called here. Nothing waits for the post.
  const tellPeer = () => {
    api.notifications.safeMode(ownId, userId).disabled.post().catch(ignoreFailure);
  };
  // Only the type `My` leads to the modal that can disable safe mode; any other type opens an
  // informing one, which gets no callback.
  const openSafeMode = () =>
    safeModeType === SafeModeType.My
      ? NavigationService.navigate('DisableSafeModeModal', {
          name,
          userId,
          isForVideoTry: true,
          disableSuccessCallback: tellPeer,
        })
      : NavigationService.navigate('SafeModeOnModal', {
          type: 'info',
          name,
          userId,
          isForVideo: true,
        });

  const footer = isLastMessage && !safeModeEnabled && (
    <LabelText
      text={strings.formatString(strings[`${key}-disabled`], name)}
      style={styles.footer}
    />
  );
  return (
    <WithTime {...props} style={undefined} footer={footer}>
      <MessageMenu message={message}>
        <Notice outgoing={message.outgoing}>
          {strings.formatString(strings[`${key}-part-1`], name)}
          {NO_BREAK}
          <Text
            accessibilityRole="link"
            aria-disabled={!safeModeEnabled}
            style={styles.link}
            onPressIn={safeModeEnabled ? openSafeMode : undefined}
            // For screen readers and browsers; a route that is open already stays.
            onPress={safeModeEnabled ? openSafeMode : undefined}
          >
            {strings['safe-mode']}
          </Text>
          {NO_BREAK}
          {strings[`${key}-part-2`]}
        </Notice>
      </MessageMenu>
    </WithTime>
  );
});

const styles = createStyles({
  link: {textDecorationLine: 'underline'},
  footer: {marginTop: scaleSize(12)},
});
