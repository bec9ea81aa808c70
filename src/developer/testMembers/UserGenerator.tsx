import {useState} from 'react';
import {View} from 'react-native';
import {UserGender} from '@/api';
import {TextButton} from '@/components/buttons/TextButton';
import {TextInputWithLabel} from '@/components/inputs/TextInputWithLabel';
import {LabelText} from '@/components/texts';
import {appTheme} from '@/core/theme';
import {useAddMediaActions} from '@/hooks/media/useAddMediaActions';
import {useOnChange} from '@/hooks/useOnChange';
import type {CameraPhoto} from '@/platform/camera';
import {images} from '@/resources/images';
import {
  cameraResponseToFileAdapter,
  mediaPickerResultToFileAdapter,
} from '@/services/mediaPicker/fileAdapters';
import {HeaderIcon, ToolPage} from '../form/ToolPage';
import {DraftSections} from './DraftSections';
import {GeneratorCamera} from './GeneratorCamera';
import {type FormProps, withOneLess, withOneMore, withOtherGender} from './generatorForm';
import {styles} from './generatorStyles';
import {runBatch} from './runBatch';
import {SwitchRow} from './SwitchRow';

/** A form for test members; the photo that is taken or picked for them starts their creation. */
export const UserGenerator = ({form, change, onClose}: FormProps & {onClose: () => void}) => {
  const {emails} = form;
  const [isCameraOpen, setCameraOpen] = useState(false);
  const {openAddMediaActionsSheet, selectedMedia} = useAddMediaActions({
    shouldUpload: false,
    onTakeByCameraPress: () => setCameraOpen(true),
  });
  useOnChange(selectedMedia, () => {
    if (selectedMedia) {
      setCameraOpen(false);
      runBatch(form, {mediaFile: mediaPickerResultToFileAdapter(selectedMedia), fromCamera: false});
    }
  });
  const onTaken = (photo: CameraPhoto) => {
    setCameraOpen(false);
    runBatch(form, {mediaFile: cameraResponseToFileAdapter(photo), fromCamera: true});
  };

  return (
    <ToolPage
      left={<HeaderIcon image={images.closeIconBlack()} label="Close" onPress={onClose} />}
      right={
        <HeaderIcon
          image={images.checkboxIcon()}
          label="Create with a photo"
          onPress={openAddMediaActionsSheet}
        />
      }
      footer={isCameraOpen && <GeneratorCamera onTaken={onTaken} />}
    >
      {emails.map((email, place) => (
        <TextInputWithLabel
          key={place}
          label={`Email ${place + 1}`}
          placeholder="Email"
          keyboardType="email-address"
          autoCapitalize="none"
          autoCorrect={false}
          value={email}
          onChangeText={text =>
            change({emails: emails.map((one, at) => (at === place ? text.trim() : one))})
          }
        />
      ))}
      <View style={styles.row}>
        <LabelText text={`${emails.length} user(s) will be created`} style={styles.label} />
        <TextButton title="-" tint={appTheme.$black} onPress={() => change(withOneLess(form))} />
        <TextButton title="+" tint={appTheme.$black} onPress={() => change(withOneMore(form))} />
      </View>
      <SwitchRow
        label="Are they Female?"
        isOn={form.gender === UserGender.Female}
        onToggle={() => change(withOtherGender(form))}
      />
      <DraftSections form={form} change={change} />
      {emails.length === 1 && (
        <SwitchRow
          label="Auto Sign-in"
          isOn={form.autoSignIn}
          onToggle={autoSignIn => change({autoSignIn})}
        />
      )}
    </ToolPage>
  );
};
UserGenerator.displayName = 'modal.user.generator';
