/** The browser knows transitions by itself. */
export {View as TransitionView} from 'react-native';
