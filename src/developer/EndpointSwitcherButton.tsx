import {useState} from 'react';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {ImageButton} from '@/components/buttons/ImageButton';
import {lazyPart} from '@/core/lazyPart';
import {createStyles} from '@/core/theme';
import {useConfigValues} from '@/hooks/configValues';
import {images} from '@/resources/images';

const tools = lazyPart(() => import('./DeveloperTools').then(module => module.DeveloperTools));

/** The way into the developer tools, while developer mode is on. */
export const EndpointSwitcherButton = () => {
  const {isOn} = useConfigValues<{isOn: boolean}>({isOn: 'developerModeEnabled'});
  return isOn ? <Entry /> : null;
};
EndpointSwitcherButton.displayName = 'modal.endpoint.switcher';

const Entry = () => {
  const [Tools, setTools] = useState(tools.loaded);
  const [isVisible, setVisible] = useState(false);
  const open = () =>
    tools.load().then(
      Loaded => {
        setTools(() => Loaded);
        setVisible(true);
      },
      () => showSomethingWentWrongAlert(),
    );
  return (
    <>
      <ImageButton
        image={images.supportIcon()}
        accessibilityLabel="Change endpoint button"
        style={styles.button}
        iconStyle={styles.icon}
        onPress={open}
      />
      {Tools && <Tools isVisible={isVisible} hide={() => setVisible(false)} />}
    </>
  );
};

const styles = createStyles({
  button: {position: 'absolute', right: 20, bottom: 20},
  icon: {width: 24, height: 24},
});
