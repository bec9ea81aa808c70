export {BubbleCheckboxesList} from './BubbleCheckboxesList';
export {CheckboxItem, ItemHeight} from './CheckboxItem';
export {CheckboxView, type CheckboxViewHandle} from './CheckboxView';
export {NextButtonWithContainer} from './NextButtonWithContainer';
export {SquareCheckboxItem} from './SquareCheckboxItem';
