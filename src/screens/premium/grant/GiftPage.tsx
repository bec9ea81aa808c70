/*
 * Lays out a gift announcement in a scroll view, with the close button outside it so that it stays
 * put while the content moves. The animation is mounted idle and started through a ref by a timer.
 * Texts and actions come from the caller, and nothing is tracked here.
 */
import {useEffect, useRef} from 'react';
import {ScrollView, View} from 'react-native';
import {Button} from '@/components/buttons';
import {LabelText, TitleText} from '@/components/texts';
import {
  bottomInset,
  createStyles,
  deviceWidth,
  isSmallScreen,
  scaleSize,
  scaleSizeByHeight,
  topInset,
} from '@/core/theme';
import {VectorAnimation, type VectorAnimationHandle} from '@/platform/vectorAnimation';
import type {VectorAnimationProps} from '@/platform/vectorAnimation/types';
import {CloseButton} from '../CloseButton';

type GiftPageProps = {
  animation: VectorAnimationProps['source'];
  title: string;
  subtitle: string;
  buttonTitle: string;
  onPress: () => void;
  onClose: () => void;
};

/**
 * In milliseconds, counted from the mount of the page.
 */
const ANIMATION_DELAY = 300;

/** Announces something free, under an animation that starts once the page has come in. */
export const GiftPage = ({
  animation,
  title,
  subtitle,
  buttonTitle,
  onPress,
  onClose,
}: GiftPageProps) => {
  const player = useRef<VectorAnimationHandle>(null);
  // The player is looked up when the timer fires, not when it is set, and is skipped if absent.
  // The cleanup cancels a start still pending when the page goes away.
  useEffect(() => {
    const timer = setTimeout(() => player.current?.play(), ANIMATION_DELAY);
    return () => clearTimeout(timer);
  }, []);

  return (
    <View style={styles.screen}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <VectorAnimation
          ref={player}
          source={animation}
          autoPlay={false}
          loop
          style={styles.animation}
        />
        <View style={styles.texts}>
          <TitleText text={title} style={styles.title} />
          <LabelText text={subtitle} style={styles.subtitle} />
          <Button title={buttonTitle} style={styles.button} onPress={onPress} />
        </View>
      </ScrollView>
      <CloseButton style={styles.close} onClosePress={onClose} />
    </View>
  );
};

/**
 * On small screens the page moves up by 70 and the cross sits 110 down in it, so it ends up 40
 * below the page's usual top, before scaling; change the two together. The button's automatic top
 * margin moves it to the foot when height is spare. When content overflows, that margin is zero
 * and the subtitle's bottom margin keeps the gap.
 */
const styles = createStyles({
  screen: {
    flex: 1,
    marginTop: isSmallScreen ? scaleSizeByHeight(-70) : 0,
    backgroundColor: '$perfume',
  },
  content: {flexGrow: 1, paddingBottom: bottomInset + scaleSizeByHeight(24)},
  animation: {
    width: deviceWidth,
    height: (deviceWidth * 330) / 375,
    marginTop: scaleSizeByHeight(140),
    marginBottom: scaleSizeByHeight(32),
  },
  close: {
    top: isSmallScreen ? scaleSizeByHeight(110) : topInset + scaleSizeByHeight(5),
    right: scaleSize(26),
  },
  texts: {flexGrow: 1, paddingHorizontal: scaleSize(24)},
  title: {fontSize: scaleSize(26), lineHeight: scaleSize(31), textAlign: 'center'},
  subtitle: {marginTop: scaleSize(12), marginBottom: scaleSizeByHeight(24), textAlign: 'center'},
  button: {marginTop: 'auto'},
});
