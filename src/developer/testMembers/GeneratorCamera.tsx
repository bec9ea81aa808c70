import {Pressable, View} from 'react-native';
import {Button} from '@/components/buttons/Button';
import {useCamera} from '@/hooks/media/useCamera';
import {useAction} from '@/hooks/useAction';
import {Camera, type CameraPhoto} from '@/platform/camera';
import {strings} from '@/resources/strings';
import {styles} from './generatorStyles';

/** A tap on the picture changes between front and back. */
export const GeneratorCamera = ({onTaken}: {onTaken: (photo: CameraPhoto) => void}) => {
  const {cameraRef, cameraDevice, flipCamera, takePhoto} = useCamera();
  const {run: take} = useAction(() => takePhoto(onTaken));
  if (!cameraDevice) {
    return null;
  }
  return (
    <View style={styles.camera}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Camera"
        style={styles.preview}
        onPress={flipCamera}
      >
        <Camera ref={cameraRef} device={cameraDevice} style={styles.preview} />
      </Pressable>
      <View style={styles.shutter}>
        <Button title={strings['verification-question-button-take-photo']} onPress={() => take()} />
      </View>
    </View>
  );
};
