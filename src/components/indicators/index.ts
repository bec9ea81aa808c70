export {ActivityIndicator} from './ActivityIndicator';
export {ActivityIndicatorLottie} from './ActivityIndicatorLottie';
