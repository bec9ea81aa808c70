import {View} from 'react-native';
import {ToggleSwitch} from '@/components/inputs/ToggleSwitch';
import {LabelText} from '@/components/texts';
import {appTheme} from '@/core/theme';
import {styles} from './generatorStyles';

type SwitchRowProps = {label: string; isOn?: boolean; onToggle: (isOn: boolean) => void};

export const SwitchRow = ({label, ...state}: SwitchRowProps) => (
  <View style={styles.row}>
    <LabelText text={label} style={styles.label} />
    <ToggleSwitch accessibilityLabel={label} offColor={appTheme.$black2} {...state} />
  </View>
);
