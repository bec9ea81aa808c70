export {EditorOnItsWay, ValuesOnItsWay} from './EditorOnItsWay';
export {EditorScreen} from './EditorScreen';
export {SaveButton} from './SaveButton';
export {type EditorEvents, useEditor} from './useEditor';
export {WheelEditor} from './WheelEditor';
