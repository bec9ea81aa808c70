import {CameraRequestModal} from './CameraRequestModal';

export default CameraRequestModal;
export const options = CameraRequestModal.options;
