export {CameraRequestModal} from './CameraRequestModal';
export {LocationRequestModal} from './LocationRequestModal';
export {MicrophoneRequestModal} from './MicrophoneRequestModal';
export {WebViewModalScreen} from './WebViewModalScreen';
