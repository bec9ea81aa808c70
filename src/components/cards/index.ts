export {CardGradient} from './CardGradient';
export {isBlurred, noPhotoImage, orderedPhotos, visibleSource} from './cardPhotos';
export {PhotoWithPreview} from './PhotoWithPreview';
export {SpicyPicOverlay} from './SpicyPicOverlay';
