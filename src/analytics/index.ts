export {AppsFlyerEvent} from './AppsFlyerEvent';
export {getDisappearValueForRedevu, getOnOffValueForRedevu} from './chatValues';
export {FirebaseEvent} from './FirebaseEvent';
export {type EventParameters, Redevu} from './Redevu';
export {RedevuEvents} from './RedevuEvents';
