import {MicrophoneRequestModal} from './MicrophoneRequestModal';

export default MicrophoneRequestModal;
export const options = MicrophoneRequestModal.options;
