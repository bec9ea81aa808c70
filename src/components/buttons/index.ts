export {Button} from './Button';
export {ImageButton} from './ImageButton';
export {TextButton} from './TextButton';
export {TouchableOpacity} from './TouchableOpacity';
export {TouchableWithoutFeedback} from './TouchableWithoutFeedback';
export {TouchableWrapper} from './TouchableWrapper';
export {testIdProps} from './testIdProps';
