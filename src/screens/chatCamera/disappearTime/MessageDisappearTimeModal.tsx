/*
 * Lets the user pick on a wheel how long a photo or video stays, and hands the time back on Apply.
 * The route's params give the starting time and decide which list of options is offered; from then
 * on the time is local state, and the wheel's index, the highlighted row and the description below
 * are worked out from it on each render. Nothing leaves the screen while the wheel turns: apply is
 * what calls the caller's callback and stores the setting, and the arrow button dismisses without
 * doing either.
 */
import {useState} from 'react';
import {View} from 'react-native';
import {Button, ImageButton} from '@/components/buttons';
import {LabelText} from '@/components/texts';
import {Wheel, Wheels} from '@/components/wheel';
import {
  appTheme,
  bottomInset,
  createStyles,
  defaultIconSize,
  scaleSize,
  sheetTopInset,
} from '@/core/theme';
import {useScreenEnd} from '@/hooks/useScreenEnd';
import type {ScreenProps} from '@/navigation/types';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {storeCameraSetting, timeSettingOf} from '../cameraSettings';
import {
  chosenTimeText,
  photoDisappearTimeOptions,
  timeDescription,
  videoDisappearTimeOptions,
} from './disappearTimes';
import {TimeRow} from './TimeRow';

/** Asks how long the photo or video will stay once it is opened. */
export const MessageDisappearTimeModal = ({route}: ScreenProps<'MessageDisappearTimeModal'>) => {
  // onApplyPress has no default, so the caller has to pass it. Without a selectedTime the choice
  // starts at null, which is "keep in chat".
  const {name = '', selectedTime = null, isForVideo = false, onApplyPress} = route.params;
  const {close, dismiss} = useScreenEnd();
  const [time, setTime] = useState(selectedTime);
  const options = isForVideo ? videoDisappearTimeOptions : photoDisappearTimeOptions;
  // A time that is not on offer, such as 5000 for a video, gives options.length, here 2, one past
  // the last row. No row is then current, and time keeps its value until the wheel reports a row.
  const index = options.includes(time) ? options.indexOf(time) : options.length;
  const description = timeDescription(time, isForVideo, name);

  // The caller hears of the time before it is stored, and photos and videos are stored under
  // separate settings.
  const apply = () =>
    close(() => {
      onApplyPress(time);
      storeCameraSetting(timeSettingOf(isForVideo), time);
    });

  return (
    <View testID="disappear-time-picker" style={styles.screen}>
      <View style={styles.bar}>
        <ImageButton
          accessibilityLabel={strings.close}
          image={images.arrowBottom()}
          tint={appTheme.$black}
          iconStyle={styles.arrow}
          onPress={dismiss}
        />
      </View>
      <View style={styles.choice}>
        <Wheels bandStyle={styles.band}>
          <Wheel
            label="Time until it disappears"
            rows={options.map(chosenTimeText)}
            index={index}
            onChange={row => setTime(options[row] ?? null)}
            renderRow={row => <TimeRow time={options[row] ?? null} isCurrent={row === index} />}
            style={styles.wheel}
          />
        </Wheels>
        <View style={styles.below}>
          {description ? (
            <LabelText size="small" text={description} style={styles.description} />
          ) : null}
        </View>
      </View>
      <View style={styles.footer}>
        <Button title={strings.apply} onPress={apply} />
      </View>
    </View>
  );
};

const INSET = scaleSize(24);

const styles = createStyles({
  screen: {flex: 1, paddingTop: sheetTopInset, backgroundColor: '$white'},
  bar: {height: scaleSize(56), justifyContent: 'center', paddingLeft: scaleSize(8)},
  arrow: {width: defaultIconSize, height: defaultIconSize},
  choice: {flex: 1, justifyContent: 'center', paddingHorizontal: INSET},
  band: {backgroundColor: '$secondaryBackgroundColor'},
  wheel: {flex: 1},
  // The wheel stays where it is when a description comes or goes.
  below: {height: scaleSize(96), paddingTop: INSET},
  description: {textAlign: 'center'},
  footer: {paddingHorizontal: INSET, paddingBottom: bottomInset + INSET},
});
