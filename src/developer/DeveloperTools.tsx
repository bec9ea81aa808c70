import {useEffect, useState} from 'react';
import {Modal} from 'react-native';
import {GestureHandlerRootView} from 'react-native-gesture-handler';
import {TextButton} from '@/components/buttons/TextButton';
import {appTheme, createStyles} from '@/core/theme';
import {backButton} from '@/platform/backButton';
import {images} from '@/resources/images';
import {EndpointSwitcher} from './endpoints/EndpointSwitcher';
import {HeaderIcon, ToolPage} from './form/ToolPage';
import {useGeneratorForm} from './testMembers/generatorForm';
import {UserGenerator} from './testMembers/UserGenerator';

const stayOpen = () => {};

/** Both tools share one modal: an iPhone presents none while another is still closing. */
export const DeveloperTools = ({isVisible, hide}: {isVisible: boolean; hide: () => void}) => {
  const [isGeneratorVisible, setGeneratorVisible] = useState(false);
  // Kept here, so that it outlives the generator's page.
  const generatorForm = useGeneratorForm();
  // A browser's modal does not take the back button.
  useEffect(() => (isVisible ? backButton.onPress(() => true) : undefined), [isVisible]);
  const toggle = () => setGeneratorVisible(!isGeneratorVisible);
  return (
    <Modal
      visible={isVisible}
      animationType="slide"
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={stayOpen}
    >
      <GestureHandlerRootView style={styles.root}>
        {isGeneratorVisible ? (
          <UserGenerator {...generatorForm} onClose={toggle} />
        ) : (
          <ToolPage
            left={<HeaderIcon image={images.plusIcon()} label="Test members" onPress={toggle} />}
            right={<TextButton title="Close" tint={appTheme.$black} onPress={hide} />}
          >
            <EndpointSwitcher hide={hide} />
          </ToolPage>
        )}
      </GestureHandlerRootView>
    </Modal>
  );
};

const styles = createStyles({root: {flex: 1, backgroundColor: '$white'}});
