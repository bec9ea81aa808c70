export {DateWheel} from './DateWheel';
export {Wheel} from './Wheel';
export {Wheels} from './Wheels';
