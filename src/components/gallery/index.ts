export {GalleryControl} from './GalleryControl';
export {PhotoGalleryItem} from './PhotoGalleryItem';
export {useControls} from './useControls';
