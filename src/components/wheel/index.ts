export {BirthdayWheel, birthdayText, defaultBirthday} from './BirthdayWheel';
export {DateWheel} from './DateWheel';
export {HeightWheels} from './HeightWheels';
export {Wheel} from './Wheel';
export {Wheels} from './Wheels';
