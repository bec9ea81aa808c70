export {BottomActionSheet} from './BottomActionSheet';
export {VerifiedProfileActionSheet} from './VerifiedProfileActionSheet';
