/**
 * Gestures work anywhere in a page. Naming the library here would put it, and the animations that it
 * brings along, before the first screen.
 */
export {View as GestureRoot} from 'react-native';
