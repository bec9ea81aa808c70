import {valueHolder} from './valueHolder';

/** The random id of this installation, empty until the session service has read or made it. */
export const deviceUuid = valueHolder('uuid', '');
