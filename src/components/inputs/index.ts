export {Collapse} from './Collapse';
export {KeyboardAvoidingView} from './KeyboardAvoidingView';
export {KeyboardListener} from './KeyboardListener';
export {TextInput, type TextInputProps} from './TextInput';
export {TextInputWithLabel} from './TextInputWithLabel';
export {ToggleSwitch} from './ToggleSwitch';
