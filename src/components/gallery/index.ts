export {GalleryControl} from './GalleryControl';
export {PageScroll} from './PageScroll';
export {PhotoGalleryItem} from './PhotoGalleryItem';
export {SwipeDownToClose} from './SwipeDownToClose';
export {useControls} from './useControls';
