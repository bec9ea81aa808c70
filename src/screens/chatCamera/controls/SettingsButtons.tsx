/*
 * Draws the settings for the next shot as a column of icon buttons, with hints beside them that
 * name the current values. The time is offered for photos and videos, loop and sound only for
 * video. Presses go to the handlers from the props, and the new values return through the props,
 * which changes the icons, the labels and the hints together. The time is chosen in a modal, which
 * is given onApplyPress to report the choice.
 */
import {useIsFocused} from '@react-navigation/native';
import {type StyleProp, View, type ViewStyle} from 'react-native';
import Animated, {
  ReduceMotion,
  useAnimatedStyle,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import {createStyles} from '@/core/theme';
import {triggerHapticFeedback} from '@/core/utilities/triggerHapticFeedback';
import {NavigationService} from '@/navigation/NavigationService';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {disappearIcon} from '../../chat/helpers/disappearIconMap';
import type {DisappearTime} from '../cameraSettings';
import {getDisappearTimeLabel} from '../disappearTime/disappearTimes';
import {Glass} from './Glass';
import {IconButton} from './IconButton';
import {SettingsHint} from './SettingsHint';

type SettingsButtonsProps = {
  style?: StyleProp<ViewStyle>;
  name: string;
  selectedTime: DisappearTime;
  isVideoMode: boolean;
  soundOn: boolean;
  loopOn: boolean;
  toggleSound: () => void;
  toggleLoop: () => void;
  onDisappearPress: () => void;
  onApplyPress: (time: DisappearTime) => void;
};

/**
 * Also the column's width: with corners of 22, a height of 44 makes the background a circle around
 * the single photo button.
 */
const blurViewContainerMinHeight = 44;
/**
 * Room for three buttons: 10.5 + 3 × 30 + 2 × 6 = 112.5, which leaves 7.5 below the last.
 */
const blurViewContainerMaxHeight = 120;
/** The buttons leave first. */
const SHRINKING_DELAY = 90;
/**
 * Lets the animations run even when the device asks for less motion.
 */
const ALWAYS = ReduceMotion.Never;
/**
 * A reach of 3 on each side fills the gap of 6 between two buttons, so their touch areas meet but
 * do not overlap.
 */
const ICON = {size: 30, reach: 3};

/** The column at the preview's right: the time, and for a video loop and sound. */
export const SettingsButtons = (props: SettingsButtonsProps) => {
  const {style, name, selectedTime, isVideoMode, soundOn, loopOn, onApplyPress} = props;
  // False while the modal is open, so the time's hint shows again on the way back, even if the
  // time is unchanged.
  const isFocused = useIsFocused();
  const timeText = getDisappearTimeLabel(selectedTime);
  const loopText = strings[loopOn ? 'loop-on' : 'loop-off'];
  const soundText = strings[soundOn ? 'sound-on' : 'sound-off'];

  // Growing starts at once, shrinking only after the delay. The delay takes ALWAYS as its own
  // argument, since the setting of the timing inside does not cover it.
  const height = useAnimatedStyle(() => {
    const timing = {reduceMotion: ALWAYS};
    return {
      height: isVideoMode
        ? withTiming(blurViewContainerMaxHeight, timing)
        : withDelay(SHRINKING_DELAY, withTiming(blurViewContainerMinHeight, timing), ALWAYS),
    };
  });

  // The modal gets the time and the mode as they are at the press; a later change of the props
  // does not reach it through these params.
  const chooseTime = () => {
    props.onDisappearPress();
    triggerHapticFeedback();
    NavigationService.navigate('MessageDisappearTimeModal', {
      name,
      selectedTime,
      isForVideo: isVideoMode,
      onApplyPress,
    });
  };

  // The hints are hidden from screen readers because the buttons carry the same texts as labels.
  return (
    <View style={[styles.columns, style]}>
      <View aria-hidden style={styles.hints}>
        {/* Photos and videos have a time each, which is told also when it is the same. */}
        <SettingsHint key={String(isVideoMode)} text={timeText} isActive={isFocused} />
        <SettingsHint text={loopText} isActive={isVideoMode} />
        <SettingsHint text={soundText} isActive={isVideoMode} />
      </View>
      <View style={styles.buttons}>
        <Animated.View style={[styles.background, height]}>
          <Glass />
        </Animated.View>
        <IconButton
          {...ICON}
          label={timeText}
          icon={disappearIcon(selectedTime)}
          style={!isVideoMode && styles.raised}
          onPress={chooseTime}
        />
        {isVideoMode && (
          <>
            <IconButton
              {...ICON}
              label={loopText}
              icon={loopOn ? images.loopOn() : images.loopOff()}
              onPress={props.toggleLoop}
            />
            <IconButton
              {...ICON}
              label={soundText}
              icon={soundOn ? images.soundOn() : images.soundOff()}
              onPress={props.toggleSound}
            />
          </>
        )}
      </View>
    </View>
  );
};

/**
 * Hints and buttons keep the same step from row to row: 23 + 13 and 30 + 6 are both 36. Faded
 * hints stay mounted, so they take no touches and let them through to what lies below. In photo
 * mode the raised button starts at 10.5 - 3.5 = 7, which centres its 30 in the height of 44.
 */
const styles = createStyles({
  columns: {flexDirection: 'row', gap: 8, pointerEvents: 'box-none'},
  hints: {alignItems: 'flex-end', gap: 13, paddingTop: 12, pointerEvents: 'none'},
  buttons: {width: blurViewContainerMinHeight, alignItems: 'center', gap: 6, paddingTop: 10.5},
  background: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    borderRadius: 22,
    overflow: 'hidden',
  },
  raised: {marginTop: -3.5},
});
