export {BottomSheetScreenBackground} from './BottomSheetScreenBackground';
export {defaultModalScreenOptions} from './defaultModalScreenOptions';
export {ModalScreenContainer} from './ModalScreenContainer';
export {modalScreenNavigationOptions} from './modalScreenNavigationOptions';
export {buttonWidth, modalScreenStyles} from './modalScreenStyles';
export {useModalAnimation} from './useModalAnimation';
