export {CalculatedText} from './CalculatedText';
export {LabelText} from './LabelText';
export {LinkButton} from './LinkButton';
export {Text, type TextProps} from './Text';
export {TitleText} from './TitleText';
