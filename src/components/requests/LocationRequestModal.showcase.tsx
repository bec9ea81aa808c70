import {LocationRequestModal} from './LocationRequestModal';

export default LocationRequestModal;
export const options = LocationRequestModal.options;
