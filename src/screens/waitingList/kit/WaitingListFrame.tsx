import type {ReactNode} from 'react';
import {Image, type ImageSourcePropType, View} from 'react-native';
import {Redevu, type RedevuEvents} from '@/analytics';
import {HeaderCloseButton} from '@/components/buttons/HeaderCloseButton';
import {createStyles, HEADER_HEIGHT_WITH_INSET, topInset} from '@/core/theme';
import {goToFeed} from '@/navigation/goToFeed';
import {HeaderLogoutButton} from './HeaderLogoutButton';
import {useHoldsMember} from './useHoldsMember';
import {useHasSeenFeed, useIsInsideApp} from './useIsInsideApp';

type WaitingListFrameProps = {
  /** The screen tells of a review that is running. */
  isInProgress?: boolean;
  closePosition?: 'left' | 'right';
  closeEvent?: RedevuEvents;
  /** Covers the whole screen, also behind the header. */
  background?: ImageSourcePropType;
  children: ReactNode;
};

/** A screen of the waiting list under its header. Only a man who has seen the feed can close it. */
export const WaitingListFrame = ({
  isInProgress = false,
  closePosition = 'right',
  closeEvent,
  background,
  children,
}: WaitingListFrameProps) => {
  useHoldsMember();
  const hasSeenFeed = useHasSeenFeed();
  const isInsideApp = useIsInsideApp();
  const close = () => {
    goToFeed();
    if (closeEvent) {
      Redevu.trackEvent(closeEvent);
    }
  };
  return (
    <View style={styles.screen}>
      {background && <Image source={background} style={styles.cover} />}
      <View style={styles.header}>
        {hasSeenFeed && <HeaderCloseButton position={closePosition} onClosePress={close} />}
      </View>
      {children}
      {isInProgress && !isInsideApp && <HeaderLogoutButton />}
    </View>
  );
};

const styles = createStyles({
  screen: {flex: 1, overflow: 'hidden', backgroundColor: '$orvelBackgroundColor'},
  cover: {position: 'absolute', width: '100%', height: '100%', resizeMode: 'cover'},
  header: {height: HEADER_HEIGHT_WITH_INSET, paddingTop: topInset, justifyContent: 'center'},
});
