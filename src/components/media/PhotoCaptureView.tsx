/*
 * Lays out a capture screen from the state that its caller holds: the picture area takes the free
 * height and the caller's buttons stand below it. The component keeps no state; the camera's ref
 * and its callbacks come from the capture and are passed on to the camera here.
 */
import type {ReactNode} from 'react';
import {Image, View} from 'react-native';
import {TouchableWithoutFeedback} from '@/components/buttons';
import {createStyles, deviceWidth, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {type PhotoCapture, ScreenState} from '@/hooks/media/usePhotoCapture';
import {Camera} from '@/platform/camera';
import {Resources} from '@/resources';

type PhotoCaptureViewProps = {
  capture: PhotoCapture;
  /**
   * Shared by camera, photo and example, so the layout does not jump when the photo replaces the
   * camera.
   */
  size: {width: number; height: number};
  /** A tap on the camera's picture changes between front and back. */
  canFlip?: boolean;
  /** An example of a good selfie below the photo. */
  hasExample?: boolean;
  /** One or two buttons. */
  children: ReactNode;
};

/** The camera, or the photo that was taken with it, above a row of buttons. */
export const PhotoCaptureView = ({
  capture: {state, photo, camera},
  size,
  canFlip = true,
  hasExample = false,
  children,
}: PhotoCaptureViewProps) => {
  const {ref, device, onInitialized, flipCamera} = camera;
  // The camera needs both its state and a device; without a device its place stays empty. The
  // photo goes by its own presence, not by the state, so a capture that returns to the camera has
  // to drop its photo, or both would show.
  return (
    <View style={styles.screen}>
      <View style={styles.photoArea}>
        {state === ScreenState.TakePhoto && device && (
          <TouchableWithoutFeedback
            accessibilityLabel="Camera"
            onPress={canFlip ? flipCamera : undefined}
          >
            <View style={[styles.box, styles.cameraBox, size]}>
              <Camera
                ref={ref}
                device={device}
                onInitialized={onInitialized}
                style={styles.camera}
              />
            </View>
          </TouchableWithoutFeedback>
        )}
        {photo && (
          <Image
            accessibilityLabel="Taken photo"
            source={{uri: photo.uri}}
            resizeMode="cover"
            style={[styles.box, size]}
          />
        )}
        {hasExample && (
          <Image source={Resources.images.verificationExample()} style={[styles.example, size]} />
        )}
      </View>
      <View style={styles.buttons}>{children}</View>
    </View>
  );
};

const INSET = scaleSize(24);
/**
 * No style sets this gap: it is what `space-between` leaves over. With a width of 390 and no
 * scaling, a button gets (390 - 48 - 16) / 2 = 163, and two of them leave 16 of the 342 between
 * the insets.
 */
const GAP = scaleSize(16);

/** For a button that shares the row with another. */
export const halfWidthButton = {width: (deviceWidth - 2 * INSET - GAP) / 2};

const styles = createStyles({
  screen: {flex: 1, paddingTop: scaleSizeByHeight(24), backgroundColor: '$white'},
  photoArea: {flex: 1, alignItems: 'center', justifyContent: 'center'},
  box: {borderRadius: scaleSize(14), marginBottom: scaleSizeByHeight(24), overflow: 'hidden'},
  cameraBox: {backgroundColor: '$black'},
  camera: {flex: 1},
  example: {borderRadius: scaleSize(14)},
  buttons: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: INSET,
    paddingTop: scaleSizeByHeight(46),
    paddingBottom: scaleSizeByHeight(48),
  },
});
