export {Collapse} from './Collapse';
export {KeyboardListener} from './KeyboardListener';
export {TextInput, type TextInputProps} from './TextInput';
export {TextInputWithLabel} from './TextInputWithLabel';
export {ToggleSwitch} from './ToggleSwitch';
