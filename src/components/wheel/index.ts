export {DateWheel} from './DateWheel';
export {pickerItemHeight, pickerItemsCount, pickerWrapperHeight} from './geometry';
export {Wheel} from './Wheel';
export {Wheels} from './Wheels';
