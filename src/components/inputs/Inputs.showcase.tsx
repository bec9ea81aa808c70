import {useState} from 'react';
import {LabelText} from '@/components/texts';
import {appTheme} from '@/core/theme';
import {Sample, Samples} from '@/developer/showcase/Samples';
import {Collapse, TextInput, TextInputWithLabel, ToggleSwitch} from '.';

export default () => {
  const [isOn, setOn] = useState(true);
  return (
    <Samples>
      <TextInput placeholder="Your name" />
      <TextInput placeholder="Email" error defaultValue="anna@" />
      <TextInput
        placeholder="Password"
        secureTextEntry
        defaultValue="a long password, longer than the field"
        frameStyle={{marginTop: 20}}
      />
      <TextInput placeholder="Shown at first" secureTextEntry={false} />
      <TextInput placeholder="Several lines" multiline style={{height: 110, paddingTop: 12}} />
      <TextInputWithLabel label="Number of photos" defaultValue="3" />
      <Collapse label="Details">
        <LabelText text="What the card holds" />
        <TextInput placeholder="A field inside" />
      </Collapse>
      <Collapse label="More details">
        <LabelText text="What the other card holds" />
      </Collapse>
      <Sample name="Switches">
        <ToggleSwitch
          accessibilityLabel="Hide my account"
          isOn={isOn}
          onToggle={setOn}
          onColor={appTheme.$black}
          offColor={appTheme.$frenchGray}
          circleColor={appTheme.$white}
        />
        <ToggleSwitch accessibilityLabel="Own colours" isOn={isOn} onToggle={setOn} />
        <ToggleSwitch accessibilityLabel="Disabled" disabled offColor={appTheme.$frenchGray} />
      </Sample>
    </Samples>
  );
};
