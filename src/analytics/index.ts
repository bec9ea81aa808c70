export {AppsFlyerEvent} from './AppsFlyerEvent';
export {FirebaseEvent} from './FirebaseEvent';
export {type EventParameters, Redevu} from './Redevu';
export {RedevuEvents} from './RedevuEvents';
