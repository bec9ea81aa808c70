export {BubbleCheckboxesList} from './BubbleCheckboxesList';
export {CheckboxItem, ItemHeight} from './CheckboxItem';
export {CheckboxView} from './CheckboxView';
export {NextButtonWithContainer} from './NextButtonWithContainer';
export {SquareCheckboxItem} from './SquareCheckboxItem';
